using Game.UI;

namespace Game.App;

/// <summary>Between two other states: nothing is shown and nothing runs.</summary>
public sealed class StateLoading : FSMState<Game>
{
    private static readonly StateLoading Only = new();

    public static StateLoading Instance() => Only;
}

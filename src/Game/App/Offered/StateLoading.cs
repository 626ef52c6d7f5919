using Game.Frame;
using Sdk.Core;

namespace Game.App;

/// <summary>Between two other states: nothing is shown and nothing runs.</summary>
public sealed class StateLoading : Singletion<StateLoading>, FSMState<Game>;

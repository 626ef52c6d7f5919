using Game.Cards.Rules;
using Game.Frame;
using Sdk.Storage;

namespace Game.Events.Activity;

/// <summary>The events' access to the rest of the game.</summary>
public static partial class Configure
{
    public static StorageHotelActivity GetData() => StorageManager.Instance.GetStorage<StorageHotel>().HotelActivityData;

    /// <summary>The id of the card level that the player is to play next.</summary>
    public static int GetCurLevelId() => CardPassModle.Instance.CurrentId;

    /// <summary>Restarts the game through the loading screen and the sign-in, which asks for the calendar again.</summary>
    public static void ReloadGame()
    {
        SceneFsm.mInstance.ClientInited = false;
        SceneFsm.mInstance.ChangeScene(SceneType.Loading, SceneType.Login);
    }
}

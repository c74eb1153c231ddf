using System.Collections;
using GameCore.BattleGameCore;
using Vyr.Engine;
using Vyr.Hub;

namespace BattleSpace;

/// <summary>What the screens after a battle share: how they take over from its scene, and how they leave.</summary>
internal static class ResultScreens
{
    private const string EmptyScene = "Assets/Bundles/Scenes/VyrEmpty";

    private static LoadingCanvas Loading => GData.Instance.GetRequiredService<LoadingCanvas>();

    /// <summary>Makes a screen that survives the change of scenes. If there is none to make, the player goes home.</summary>
    public static T? TakeOver<T>()
        where T : Window
    {
        WindowHost.Find<T>()?.Object.Destroy();
        var screen = WindowHost.Open<T>();
        if (screen == null)
            Routine.StartFree(LoadMainScene());
        screen?.Object.Survive();
        return screen;
    }

    /// <summary>Puts the backdrop in the place of the battle, and ends when the loading overlay has gone.</summary>
    public static IEnumerator ClearStage()
    {
        Loading.SetLoad(50, 100);
        yield return AssetLoader.LoadSceneAsync(EmptyScene);
        Loading.SetLoad(100, 100);
        yield return Wait.While(() => Loading.m_LoadingShowObj.Active);
    }

    public static IEnumerator LoadMainScene() => Loading.LoadScene(MainScreen.SceneName);

    public static IEnumerable<RewardItem> RewardsOf(M2C_BattleFinish reply) =>
        (reply.GetItemDatas ?? []).SelectMany(group => group?.GetItems ?? []).OfType<RewardItem>();
}

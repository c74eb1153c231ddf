using System.Collections;
using BattleSpace;
using GameCore.BattleGameCore;
using Vyr.Engine;

namespace Vyr.Story;

/// <summary>
/// Plays the talks of the story and then changes to the scene that follows. Their stage is still to be built; until then
/// a talk is over as soon as it has begun.
/// </summary>
public sealed partial class DialogWnd
{
    /// <param name="setUpAction">Clears the screen for the talk.</param>
    /// <param name="finishAction">Runs at the end, before the scene changes.</param>
    /// <param name="receive">The answer to a won battle, whose result follows the talk instead of a scene.</param>
    /// <param name="endNoShowLoading">The talk interrupts a battle, which goes on without the loading overlay.</param>
    /// <param name="nowBGM">That battle's music.</param>
    public static IEnumerator Create(
        uint dialogId, Action? setUpAction, Action? finishAction, string? loadSceneName = null, M2C_BattleFinish? receive = null, bool endNoShowLoading = false,
        string nowBGM = "")
    {
        EngineLog.Info($"The talk {dialogId} is left out.");
        setUpAction?.Invoke();
        finishAction?.Invoke();
        if (endNoShowLoading)
            yield break;
        var loading = GData.Instance.GetRequiredService<LoadingCanvas>();
        if (receive != null)
            BattleResult.Open(receive);
        else if (loadSceneName == null)
            loading.SetLoad(1, 1);
        else
            yield return loading.LoadScene(loadSceneName);
    }
}

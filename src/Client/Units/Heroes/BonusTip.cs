/*
 * Chooses the tips when the object is enabled and, if there are any, rotates them in a routine.
 * The bonuses are read once per enabling, so one that opens or ends later has no effect until the
 * next.
 */
using System.Collections;
using Assets.Modules.ServerValues;
using GameCore;
using GameCore.ServerValuesGameCore;
using Vyr.Engine;

namespace HeroSpace;

/// <summary>Tells of the server's bonuses for badges, one after the other, while there are any.</summary>
public sealed class BonusTip : GameComponent
{
    private const float FadeTime = 0.25f;
    private const float ReadTime = 3;

    [Wired] private Text Tip = null!;

    protected override void OnEnabled()
    {
        string[] tips = [.. GetTips()];
        // Starts invisible, which also hides the object when there is no tip.
        Object.GetOrAdd<CanvasGroup>().Alpha = 0;
        if (tips.Length > 0)
            StartRoutine(Rotate(tips));
    }

    private static IEnumerable<string> GetTips()
    {
        var now = Service<ServerTimeManager>().ServerTime;
        // The set merges several open entries of one type, so each tip appears once.
        var open = Service<ServerValueManager>().GetAllServerSet(set => set.IsOpen(now)).Select(set => (ServerSetData.Type)set.SetType).ToHashSet();
        if (open.Contains(ServerSetData.Type.BadgeStrengthCostBonus))
            yield return Settings.GetString(1624);
        if (open.Contains(ServerSetData.Type.BadgeStrengthOddBonus))
            yield return Settings.GetString(1625);
    }

    private IEnumerator Rotate(string[] tips)
    {
        // The array must not be empty, which OnEnabled ensures. Two tips alternate 0, 1, 0; a
        // single one fades in and stays.
        for (var i = 0; ; i = (i + 1) % tips.Length)
        {
            Tip.Content = tips[i];
            TweenAlpha.Begin(Object, FadeTime, 1);
            if (tips.Length == 1)
                yield break;
            // The wait covers the fade in and the reading, 3.25 seconds; the later one lets the
            // tip vanish before its text changes.
            yield return Wait.Seconds(FadeTime + ReadTime);
            TweenAlpha.Begin(Object, FadeTime, 0);
            yield return Wait.Seconds(FadeTime);
        }
    }
}

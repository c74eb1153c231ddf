/*
 * Lists the server's bonuses that are open at the server's present time. Create opens the window
 * and calls SetData, which stores what FindRunning returns and has the list fill one EventListObj
 * for each entry.
 */
using System.Collections;
using Assets.Modules.ServerValues;
using GameCore.ServerValuesGameCore;
using Vyr.Engine;

namespace Vyr.Activities;

/// <summary>The bonuses that the server gives to everyone at the moment.</summary>
[Window("GUI/Event/EventWnd")]
public sealed class EventWnd : Popup
{
    [Wired] private ListView Content = null!;
    [Wired] private Button CloseBtn = null!;

    /// <summary>
    /// The cell callback looks bonuses up here by index, so the array must be set before the list
    /// is shown.
    /// </summary>
    private ServerSetData[] SetDatas = [];

    /// <summary>Ends when the window is open.</summary>
    public static IEnumerator Create(SceneObject parent) => WindowHost.OpenAsync<EventWnd>(parent, window => window.SetData(0));

    public static IEnumerable<ServerSetData> FindRunning()
    {
        // Read once, so that all bonuses are judged by the same moment.
        var now = Service<ServerTimeManager>().ServerTime;
        return Service<ServerValueManager>().GetAllServerSet(set => set.IsOpen(now));
    }

    /// <param name="limit">1 leaves out what is about badges.</param>
    public void SetData(int limit)
    {
        // Any limit other than 1 keeps all running bonuses.
        SetDatas = [.. FindRunning().Where(set => limit != 1 || !IsAboutBadges(set))];
        Content.Show<EventListObj>(SetDatas.Length, (cell, index) => cell.SetData(SetDatas[index]));
    }

    protected override void OnCreated() => CloseBtn.Clicked = Close;

    private static bool IsAboutBadges(ServerSetData set) =>
        (ServerSetData.Type)set.SetType is ServerSetData.Type.BadgeStrengthCostBonus or ServerSetData.Type.BadgeStrengthOddBonus;
}

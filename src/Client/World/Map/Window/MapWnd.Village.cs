/*
 * Leads into the village of the chosen area and back to the map. OpenVillageWnd takes the village
 * from m_NowClickStageArea, so an area must be chosen first; it then finds or opens the
 * VillageWnd, starts its Show and hands it LeaveVillage as the way back. LeaveVillage stops that
 * routine, destroys the window, resets the page and frees the lock. Both routines are started on
 * the village window, not on this one.
 */
using System.Collections;
using Vyr.Engine;

namespace MapSpace;

// Into a village and out again.
public sealed partial class MapWnd
{
    private const string VillageCanvasName = "VillageCanvas";

    private Routine? m_ShowVillageCor;
    /// <summary>
    /// Keeps a second press on return from starting another departure while one is running.
    /// </summary>
    private Routine? _leavingVillage;

    public VillageWnd? m_VillageWnd => WindowHost.Find<VillageWnd>();

    public bool VillageWndAct => m_VillageWnd is { Object.Active: true };

    /// <summary>The player has chosen another hero.</summary>
    public void CheckVillageAni()
    {
        if (VillageWndAct)
            m_VillageWnd!.UpdateCharaAni();
    }

    /// <summary>Comes back into the village where a battle began.</summary>
    /// <param name="onSetDataEnd">Runs when the village is there, or at once if there is none to enter.</param>
    public void ToTargetVillage(uint villageId, Action? onSetDataEnd)
    {
        // Areas without a village carry 0, so without the test for 0 the first of them would
        // match.
        if (MapScreen.stageAreas.FirstOrDefault(point => villageId != 0 && point.XmlStageArea?.VillageID == villageId) is not { } home)
        {
            onSetDataEnd?.Invoke();
            return;
        }

        if (MapScreen.StandingPoint != home)
            MapScreen.ClickRemainsGroupPoint(home, click: false, closeStage: true);
        // OpenVillageWnd reads the area that is stored here.
        Select(ShortCutMode.None, home);
        if (!m_MapManager.VillageIsOpen(villageId))
        {
            onSetDataEnd?.Invoke();
            return;
        }

        MapScreen.MoveCameraToTargetPoint(home.Object.Position);
        OpenVillageWnd(onSetDataEnd);
    }

    /// <summary>Shows the village of the chosen area. If that fails, the map is the player's again.</summary>
    public void OpenVillageWnd(Action? onSetDataEnd = null)
    {
        var village = Settings.Villages.Find(m_NowClickStageArea?.VillageID ?? 0);
        var canvas = Scenes.FindRoot(VillageCanvasName);
        // The order matters: village.Id is read once the village is known to exist. With no area
        // chosen the lookup uses 0, and the first message is the one logged.
        var fault = m_NowClickStageArea == null ? "stage area setting is null"
            : village == null ? "village setting is null"
            : !m_MapManager.VillageIsOpen(village.Id) ? "village not open"
            : canvas == null ? "When set VillageWnd to VillageCanvas, but canvas not found." : null;
        if (fault != null)
            EngineLog.Error(fault);
        if (fault != null || (m_VillageWnd ?? WindowHost.Open<VillageWnd>(canvas)) is not { } window)
        {
            // Frees the lock that the tap on the area took.
            BackToMap();
            onSetDataEnd?.Invoke();
            return;
        }

        CheckTopBarBtn(false);
        Hub?.ShowMapMoveArea(false);
        window.OnClickReturnBtn = LeaveVillage;
        m_ShowVillageCor?.Stop();
        m_ShowVillageCor = window.StartRoutine(window.Show(village!, onSetDataEnd));
    }

    /// <summary>
    /// The village opens when the page has slid out. If the page is already moving, ShowStagePage
    /// drops the action too.
    /// </summary>
    private void ClickVillageBtn() => ShowStagePage(false, () => OpenVillageWnd());

    private void LeaveVillage()
    {
        if (this.Alive() && _leavingVillage is not { IsRunning: true })
            _leavingVillage = m_VillageWnd?.StartRoutine(Leave());

        IEnumerator Leave()
        {
            yield return CheckDispersionTutorial();
            m_ShowVillageCor?.Stop();
            // Without a hub or a village window the clean-up is skipped, but the lock is still
            // released below.
            if (m_VillageWnd is { } village && Hub is { } hub)
            {
                village.Hide();
                // No yield follows, so the rest finishes in the same step although the routine
                // belongs to the window destroyed here.
                village.Object.Destroy();
                ResetShowStagePageAni();
                hub.PlayBGM();
                hub.ShowMapMoveArea(true);
                MapScreen.CheckMainFlag();
            }

            SetLock(false);
        }
    }
}

using System.Collections;
using System.Numerics;
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.Hub;

namespace MapSpace;

/// <summary>The world map itself: the sea, its islands and what happens on them.</summary>
public sealed partial class MapScreen : GameComponent
{
    private const string ViewName = "MapView";
    private const float FlightTime = 0.8f;
    private const uint NowhereString = 714;

    private readonly PlayerSetting _story = Service<PlayerSetting>();
    private Routine? _flight;

    /// <summary>The map takes no input.</summary>
    public bool m_MapLock { get; set; }

    /// <summary>The map shows the stories that were played already.</summary>
    public bool m_bHistroyMode { get; private set; }

    public bool IsInitFinish { get; private set; }

    /// <summary>Where the story goes on.</summary>
    private StageAreaSetting? NextArea
    {
        get
        {
            uint hero = 0;
            return Settings.StageAreas.Find(_story.GetNextStageAreaID(ref hero));
        }
    }

    /// <summary>Marks the next goal of the story.</summary>
    public void CheckMainFlag() => TopStatusBar.Instance?.UpdateNextStageArea(NextArea);

    /// <param name="area">The stage area that is shown; 0 for none.</param>
    public void SetToHistoryMode(bool on, uint area = 0) => m_bHistroyMode = on;

    /// <summary>Shows where the story goes on.</summary>
    public void MoveCameraToNextPoint()
    {
        if (NextArea is { } area)
            MoveCameraTo(area);
        else
            AlertMessage.Create(NowhereString);
    }

    public void MoveCameraTo(StageAreaSetting area) => FlyTo(new Vector3(area.PositionX, area.PositionY, area.PositionZ));

    protected override void OnStart()
    {
        CheckMainFlag();
        IsInitFinish = true;
    }

    private void FlyTo(Vector3 place)
    {
        if (Scenes.FindRoot(ViewName) is not { } view)
            return;
        _flight?.Stop();
        _flight = StartRoutine(Fly(view, place));
    }

    private static IEnumerator Fly(SceneObject view, Vector3 to)
    {
        var from = view.LocalPosition;
        for (float time = 0; time < FlightTime; time += Clock.Delta)
        {
            var share = time / FlightTime;
            view.LocalPosition = Vector3.Lerp(from, to, share * share * (3 - 2 * share));
            yield return null;
        }

        view.LocalPosition = to;
    }
}

/*
 * Shows one area as an entry of a list and passes its taps to the owner through two callbacks.
 * SetData stores the area and compares its point with the map's StandingPoint: a match shows the
 * enter button, anything else leaves the whole entry to be tapped. That comparison is made in
 * SetData alone, so the owner has to call it again once the hero has moved.
 */
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.Hub;

namespace MapSpace;

/// <summary>An area in a list. The one where the hero stands is chosen and can be entered.</summary>
public sealed class RemainsPointObj : GameComponent
{
    public const string Layout = "GUI/Map/RemainsPointObj";

    [Wired] private Button Button = null!;
    [Wired] private SceneObject Select = null!;
    [Wired] private Image StageIcon = null!;
    [Wired] private SceneObject PointArea = null!;
    [Wired] private Image RemainsPointIcon = null!;
    [Wired] private Text StageName = null!;
    [Wired] private Text StageWord = null!;
    [Wired] private Button EnterButton = null!;
    [Wired] private Atlas RemainsGroupPointAtlas = null!;
    [Wired] private SceneObject QuestMarkObj = null!;
    [Wired] private SceneObject AlertMarkObj = null!;
    [Wired] private Text AlertMarkText = null!;

    /// <summary>
    /// Hands over the entry itself, from which the handler can read m_StageAreaSetting.
    /// </summary>
    public Action<RemainsPointObj>? OnClickRemainsPointObj { get; set; }

    public Action<RemainsPoint>? OnClickPointEnterBtn { get; set; }

    public StageAreaSetting? m_StageAreaSetting { get; private set; }

    /// <summary>Chapters and training places have none.</summary>
    public RemainsPoint? m_RemainsPoint => Map?.FindPoint(m_StageAreaSetting?.Id ?? 0);

    /// <summary>
    /// Null while there is no main screen; m_RemainsPoint is then null as well.
    /// </summary>
    private static MapScreen? Map => MainScreen.Instance.OrNone()?.MapScreen;

    public static string PictureOf(StageAreaSetting area) => $"ButtonStage/{area.StageAreaPic}";

    /// <param name="questNumber">How many quests can be reported there; -1 if a new one waits.</param>
    public void SetData(StageAreaSetting? area, int questNumber = 0)
    {
        // A null area is logged and the entry keeps what it showed before; Empty is the way to
        // clear it.
        if (area == null)
        {
            EngineLog.Error("remains point is null");
            return;
        }

        // Must be set before the next line, because m_RemainsPoint looks the point up by this
        // area's id.
        m_StageAreaSetting = area;
        // A point that was found proves that Map is not null. An area without a point is not
        // chosen, so it stays open to taps.
        var isChosen = m_RemainsPoint is { } point && point == Map!.StandingPoint;
        Object.Active = Button.Object.Active = true;
        StageIcon.Load(PictureOf(area));
        RemainsPointIcon.SetImage(RemainsGroupPointAtlas[area.PointPic]);
        PointArea.Active = Button.Enabled = !isChosen;
        Select.Active = EnterButton.Object.Active = isChosen;
        (StageName.Content, StageWord.Content) = (area.Name, area.StageAreaWord);
        (AlertMarkObj.Active, AlertMarkText.Content, QuestMarkObj.Active) = (questNumber > 0, $"{questNumber}", questNumber == -1);
    }

    /// <summary>
    /// Hides the button but leaves Object as it is; the next SetData turns both on.
    /// </summary>
    public void Empty() => (m_StageAreaSetting, StageName.Content, Button.Object.Active) = (null, "", false);

    protected override void OnCreated()
    {
        Button.Clicked = () => OnClickRemainsPointObj?.Invoke(this);
        EnterButton.Clicked = () =>
        {
            // Looked up at the press, so an area without a point raises no callback.
            if (m_RemainsPoint is { } point)
                OnClickPointEnterBtn?.Invoke(point);
        };
    }
}

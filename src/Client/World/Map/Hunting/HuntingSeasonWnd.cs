/*
 * Shows the player's action points and a point for each open hunting area. OnStart wires the
 * buttons, then calls SetAP and UpdateMap; both take a snapshot, so they must be called again when
 * the values or the open areas change. The points made by UpdateMap are kept in m_MapStagePoints,
 * through which ClearStageArea later removes them.
 */
using Assets.Modules.Characters;
using Assets.Modules.Fatigue;
using ChatSpace;
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.Hub;

namespace MapSpace;

/// <summary>The page of the hunting season: its open grounds on a map of their own. Nothing leads here.</summary>
[Window("GUI/Hunting/HuntingSeasonWnd")]
public sealed class HuntingSeasonWnd : Window
{
    private const uint HelpTitleString = 9301;
    private const uint HelpString = 9302;

    [Wired] private Button CloseBtn = null!;
    [Wired] private Button HelpBtn = null!;
    [Wired] private Button ChatBtn = null!;
    [Wired] private Slider AccountApPic = null!;
    [Wired] private Text ApValue = null!;
    [Wired] private DescriptArea DescriptArea = null!;
    [Wired] private Template PointPrefab = null!;
    [Wired] private SceneObject PointParent = null!;
    [Wired] private SceneObject StageAreaNameArea = null!;

    private readonly List<StagePoint> m_MapStagePoints = [];

    public IReadOnlyList<StagePoint> stageAreas => m_MapStagePoints;

    public void SetAP()
    {
        var fatigue = Service<FatigueManager>();
        var max = fatigue.GetMaxAP(Service<Character>().Level);
        var now = fatigue.GetNowAP(Service<ServerTimeManager>().ServerTime, max);
        ApValue.Content = $"{now}/{max}";
        // The cast keeps the fraction: 30 of 120 gives 0.25. At or above the maximum the bar is
        // simply full, though the text may read 150/120, and a maximum of 0 also gives 1 instead
        // of a division by zero.
        AccountApPic.Value = max != 0 && now < max ? (float)now / max : 1;
    }

    public void UpdateMap()
    {
        // Clearing first lets this be called repeatedly without doubling the points.
        ClearStageArea();
        foreach (var area in MapScreen.GetOpenAreas().Where(area => area.AreaType == AreaType.FantasyHuntingSeason))
        {
            var point = PointPrefab.Copy<StagePoint>(PointParent);
            point.SetData(MapPoint.PointType.StageArea, area, Object, StageAreaNameArea);
            m_MapStagePoints.Add(point);
        }
    }

    public void ClearStageArea()
    {
        // Delete also destroys the point's name, which hangs under StageAreaNameArea and would
        // otherwise stay behind. Points that are already gone are skipped.
        m_MapStagePoints.ForEach(point => point.OrNone()?.Delete());
        m_MapStagePoints.Clear();
    }

    /// <param name="isOpenSecret">Begins with the private talk with the named player instead of the world.</param>
    public void OpenChatWnd(bool isOpenSecret = false, Guid characterId = default, string characterName = "") =>
        ChatWnd.Open(isOpenSecret ? characterId : Guid.Empty, characterName);

    public override void Close()
    {
        MainScreen.Instance?.CloseActivityPage();
        base.Close();
    }

    protected override void OnStart()
    {
        CloseBtn.Clicked = Close;
        // OpenChatWnd has optional parameters, so a lambda is needed to call it with its defaults.
        ChatBtn.Clicked = () => OpenChatWnd();
        HelpBtn.Clicked = OpenHelp;
        SetAP();
        UpdateMap();
    }

    private void OpenHelp()
    {
        DescriptArea.Object.Active = true;
        DescriptArea.SetDescriptAreaText(HelpTitleString, HelpString);
    }
}

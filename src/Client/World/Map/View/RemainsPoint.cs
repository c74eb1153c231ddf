using System.Numerics;
using GameCore.MapGameCore;
using Vyr.Engine;

namespace MapSpace;

/// <summary>A point of the world map: an area, an event on the way between two, or a stage of an old tale.</summary>
public sealed class RemainsPoint : MapPoint
{
    /// <summary>How far the mark rises to make room for the hero.</summary>
    private const float HeroRoom = 0.1353f;

    private const float Bob = 0.008119f;
    private const float NameFadeTime = 0.2f;

    private static readonly Vector3 PressedScale = new(0.98f, 0.98f, 1);

    [Wired] private Atlas RemainsGroupPointAtlas = null!;
    [Wired(".")] private PointerEvents Events = null!;
    [Wired("NameArea")] private CanvasGroup NameGroup = null!;
    [Wired("NameTwnS")] private Box NamePlate = null!;
    [Wired] private SceneObject NextObj = null!;
    [Wired("NextObj")] private TweenPosition NewestTwnP = null!;
    [Wired] private Image NextIcon = null!;

    /// <summary>Has the mark's pictures: "next01" for nobody's goal, "next02" and "next03" for those of the two heroes.</summary>
    [Wired] private Atlas MarkAtlas = null!;

    private SceneObject? _markParent;
    private SceneObject? _nameParent;
    private Vector3 _markPlace;
    private bool m_IsHeroStanding;

    public EventPointSetting? XmlEventPoint { get; private set; }

    public StageSetting? XmlHistoryStage { get; private set; }

    /// <summary>It bears the mark of the next goal.</summary>
    public bool IsNewest { get; private set; }

    public uint uHeroIcon { get; private set; }

    public Rect NameOnScreen => Pointer.ToScreen(NamePlate.Object, NamePlate.Rect);

    public Action<RemainsPoint>? Clicked { get; set; }

    public Action<PointerEvent>? Dragged { get; set; }

    public Action? DragEnded { get; set; }

    /// <summary>Tells it, before it is filled, with what it tilts and where its mark and its name are to hang.</summary>
    public void Join(SceneObject rig, SceneObject markParent, SceneObject nameParent) =>
        (m_ReferenceObj, _markParent, _nameParent) = (rig, markParent, nameParent);

    public void SetData(StageAreaSetting area)
    {
        (XmlStageArea, PointName) = (area, area.Name);
        Place(PointType.StageArea, area.Id, area.Name, PlaceOf(area), area.RotationX);
        Show(area.PointPic);
    }

    public void SetData(EventPointSetting row, Vector3 position, float tilt)
    {
        (XmlEventPoint, PointName) = (row, Settings.Stages.Find(row.Param1)?.Name ?? "");
        Place(PointType.EventPoint, row.Id, row.Name, position, tilt);
        Show(row.Icon);
    }

    public void SetData(StageSetting stage)
    {
        XmlHistoryStage = stage;
        Place(PointType.History, stage.Id, stage.Name, new Vector3(stage.fPosX, stage.fPosY, stage.fPosZ), stage.fRoteX);
        Show(stage.Icon);
    }

    public void SetIsNewest(bool isNewest, bool isHeroStanding, uint heroIcon)
    {
        (IsNewest, NextObj.Active, uHeroIcon) = (isNewest, isNewest, heroIcon);
        if ((isNewest ? heroIcon : 0) switch { 0 => "next01", 10002 => "next02", 10001 => "next03", _ => null } is { } picture)
            NextIcon.SetImage(MarkAtlas[picture]);
        if (isHeroStanding == m_IsHeroStanding && NewestTwnP.Enabled)
            return;
        m_IsHeroStanding = isHeroStanding;
        NewestTwnP.from = _markPlace + new Vector3(0, isHeroStanding ? HeroRoom : 0, 0);
        NewestTwnP.to = NewestTwnP.from - new Vector3(0, Bob, 0);
        NewestTwnP.ResetToPlay();
    }

    /// <summary>Fades the name in or out.</summary>
    public void ShowName(bool show) => NameGroup.Alpha = Math.Clamp(NameGroup.Alpha + ((show ? 1 : -1) * Clock.Delta / NameFadeTime), 0, 1);

    public override void Delete()
    {
        NextObj.OrNone()?.Destroy();
        base.Delete();
    }

    protected override void OnCreated()
    {
        Events.Pressed = _ => Icon.Object.LocalScale = PressedScale;
        Events.Released = _ => Icon.Object.LocalScale = Vector3.One;
        Events.Clicked = _ =>
        {
            if (!Pointer.IsStrayClick)
                Clicked?.Invoke(this);
        };
        Events.Dragged = e => Dragged?.Invoke(e);
        Events.DragEnded = _ => DragEnded?.Invoke();
    }

    protected override void OnDisabled() => Icon.Object.LocalScale = Vector3.One;

    private void Show(string icon)
    {
        Icon.SetImage(RemainsGroupPointAtlas[icon]);
        NextObj.SetParent(_markParent);
        NameArea.SetParent(_nameParent);
        _markPlace = NextObj.LocalPosition;
    }
}

/*
 * Shows one stage area of the guild war on the map and hands clicks and drags on it to outside
 * callbacks. SetData takes the area, picks the first of its stages, looks up the guild's record
 * for that stage and fills picture and texts from the three. The handlers wired in OnCreated read
 * the callbacks only when an event comes, so these may be set or changed at any time.
 */
using System.Numerics;
using Assets.Modules.ServerValues;
using GameCore.GuildsGameCore;
using GameCore.MapGameCore;
using Vyr.Engine;

namespace GuildSpace;

/// <summary>A place on the war's map: an area, and how far the guild has come with its first stage.</summary>
public sealed class WarStagePoint : GameComponent
{
    private static readonly Vector3 PressedScale = new(0.98f, 0.98f, 1);
    private static readonly Color Grey = new(0.5f, 0.5f, 0.5f);

    [Wired(".")] private PointerEvents Events = null!;
    [Wired] private Image Icon = null!;
    [Wired] private Text NameVal = null!;
    [Wired] private Text RecommendLvVal = null!;
    [Wired] private Text Completion = null!;

    /// <summary>Where the hero stands.</summary>
    [Wired] public SceneObject SdArea { get; private set; } = null!;

    public StageAreaSetting? XmlStageArea { get; private set; }

    public StageSetting? XmlStage { get; private set; }

    /// <summary>Nothing while the guild has not fought here.</summary>
    public GuildWarStageData? WarStageData { get; private set; }

    public Action<WarStagePoint>? ClickAction { get; set; }

    public Action<PointerEvent>? OnDrag { get; set; }

    public Action? OnEndDrag { get; set; }

    /// <summary>Whether it is being pressed.</summary>
    public bool Enter { get; private set; }

    /// <summary>
    /// A missing stage counts as complete, so a caller can pass a predecessor that doesn't exist; a
    /// missing guild has completed nothing, whatever the stage.
    /// </summary>
    public static bool CheckWarStageComplete(GuildData? guild, StageSetting? stage) => guild != null && (stage == null || stage.IsClearedBy(guild.FindWarStage(stage.Id)));

    public void SetData(GuildData? guild, StageAreaSetting? xmlStageArea)
    {
        if (guild == null || xmlStageArea == null)
        {
            EngineLog.Error(guild == null ? "guild is null" : "xml stage area is null");
            return;
        }

        // Kept before the stage is looked up, so that GetXmlPosition also works for an area
        // without stages.
        XmlStageArea = xmlStageArea;
        if (Settings.StagesOfStageArea.GetValueOrDefault(xmlStageArea.Id)?.FirstOrDefault() is not { } stage)
            return;
        (XmlStage, WarStageData) = (stage, guild.FindWarStage(stage.Id));
        // A missing record counts as zero honor; 500 of 1000 gives 50.
        Completion.Content = Settings.GetWarCompletion(stage, WarStageData);
        Icon.Load(xmlStageArea.PointPicPath(), isResized: true);
        // Read only here, so a war that opens or closes shows in the colour after the next
        // SetData.
        Icon.Color = Service<ServerValueManager>().IsWarRunning() ? Color.White : Grey;
        NameVal.Content = xmlStageArea.Name;
        RecommendLvVal.Content = $"{stage.RecommendLv}";
    }

    public Vector3 GetXmlPosition() => XmlStageArea is { } area ? new(area.PositionX, area.PositionY, 0) : Vector3.Zero;

    public void Delete() => Object.Destroy();

    protected override void OnCreated()
    {
        Events.Clicked = _ => ClickAction?.Invoke(this);
        Events.Dragged = e => OnDrag?.Invoke(e);
        Events.DragEnded = _ => OnEndDrag?.Invoke();
        Events.Pressed = _ => Press(true);
        Events.Released = _ => Press(false);
    }

    /// <summary>
    /// A point hidden while held down would otherwise stay small, with Enter still true.
    /// </summary>
    protected override void OnDisabled() => Press(false);

    private void Press(bool isDown)
    {
        Enter = isDown;
        Icon.Object.LocalScale = isDown ? PressedScale : Vector3.One;
    }
}

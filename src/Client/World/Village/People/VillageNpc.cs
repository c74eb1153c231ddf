using System.Numerics;
using GameCore.HerosGameCore;
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.Ui.Pointing;
using Vyr.Units;

namespace MapSpace;

/// <summary>Somebody who lives in a village. The soles stand at the object's place.</summary>
public sealed partial class VillageNpc : GameComponent
{
    [Wired] private ImageHeroAni Figure = null!;
    [Wired] private NpcShadow Shadow = null!;
    [Wired] private Text NameVal = null!;
    [Wired] private UGUIExtEvent ExtEvent = null!;
    [Wired(".")] private TweenAlpha TwnA = null!;

    private Action? _faded;
    private Vector3 OrgPos;

    public Action<VillageNpc>? OnClickNpc { get; set; }

    public Action<Vector2>? OnDragNpc { get; set; }

    public Action<bool>? OnPress { get; set; }

    public NpcObj npcObj { get; private set; } = null!;

    public uint HeroId { get; private set; }

    /// <summary>Heroes with a job say the lines that the story has for them.</summary>
    public bool bIsUseDialog { get; private set; }

    /// <summary>The plain talks so far.</summary>
    public int nTalkTimes { get; set; }

    /// <summary>Who is pointed at stands still, to be clicked.</summary>
    public bool IsPointedAt { get; private set; }

    public bool IsLoadEnd => Figure.IsLoadEnd;

    public Sprite? StandingPicture => Figure.StandingPicture;

    /// <summary>To be called where the figure has been put: that place is its home.</summary>
    public void SetData(HeroSetting hero, NpcObj row)
    {
        (npcObj, HeroId, bIsUseDialog) = (row, hero.Id, !string.IsNullOrEmpty(hero.Job));
        OrgPos = Object.LocalPosition;
        BeginActions(row);
        Figure.IsShowShadow = false;
        Figure.SetData(hero);
        NameVal.Content = row.Name;
        Shadow.Show(row);
        UpdateQuestWithoutSetIcon();
        ShowMark(true);
    }

    /// <summary>Of the figure with its name, mark and shadow.</summary>
    public void SetAlpha(float alpha) => TwnA.value = alpha;

    /// <param name="onFinish">Runs once, when this fade ends; not if another takes its place.</param>
    public void RunTweenAlpha(float from, float to, float duration, int playCount, Action? onFinish = null)
    {
        (TwnA.from, TwnA.to, TwnA.duration, TwnA.playCount, _faded) = (from, to, duration, playCount, onFinish);
        TwnA.ResetToPlay();
    }

    /// <summary>Ends a fade where it is.</summary>
    public void StopTweenScale() => TwnA.Enabled = false;

    protected override void OnCreated()
    {
        TwnA.onFinished += _ =>
        {
            (var faded, _faded) = (_faded, null);
            faded?.Invoke();
        };
        ExtEvent.onHover += (_, isOver) =>
        {
            IsPointedAt = isOver;
            if (isOver && IsDriven)
                StandStill();
            Rest();
        };
        ExtEvent.onClick += _ => OnClickNpc?.Invoke(this);
        ExtEvent.onDragingDelta += (_, way) => OnDragNpc?.Invoke(way);
        ExtEvent.onPress += (_, isDown) => OnPress?.Invoke(isDown);
    }
}

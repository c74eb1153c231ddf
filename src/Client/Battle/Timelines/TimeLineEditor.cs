using BattleSpace;
using GameCore.SkillGameCore;
using Vyr.Engine;
using Vyr.Sound;

namespace Assets.Modules.Battle;

/// <summary>
/// The director of a skill, a death or any other show in a battle. It binds its timeline to one action, serves the clips and
/// reports the end: <see cref="Create"/>, set the flags, <see cref="SetData"/>, <see cref="Play"/>.
/// </summary>
public sealed partial class TimeLineEditor : Component
{
    public const string SkillFolder = "Assets/Bundles/Skill/";

    private const string HitGroup = "Hit Group";
    private const string MissGroup = "Miss Group";

    [Wired(".")] public TimelinePlayer? Director;

    public Action<TimeLineEditor>? BunpFunc;

    /// <summary>Called once for each <see cref="Play"/>, when it is over.</summary>
    public Action<TimeLineEditor>? EndFunc;

    /// <summary>Sources of the timeline's own, which follow the player's level for sounds.</summary>
    public SoundSource[] Sounds = [];

    /// <summary>Ends the timeline in this frame.</summary>
    public bool Stop;

    /// <summary>Whether it destroys itself at the end; otherwise that is left to whoever started it.</summary>
    public bool EndReset;

    /// <summary>Whether the skill lets a clip carry the attacker to another cell for good.</summary>
    public bool SkillSettingHasMoveToCastPos;

    /// <summary>Played only for show: the cells are hidden meanwhile.</summary>
    public bool isEditor;

    /// <summary>A guard takes the hit in the target's place.</summary>
    public bool isGuard;

    public bool IsTimeLineEnd { get; set; }

    public bool Started { get; private set; }

    public bool Pause { get; private set; }

    public SkillSetting? XmlSkill { get; set; }

    public uint HeroGroupId { get; set; }

    public BattleUnit? Attacker { get => field.OrNone(); set; }

    /// <summary>Those that were hit, or all if none was.</summary>
    public List<DefenderInfo> Defenders { get; } = [];

    /// <summary>Those that evaded while another was hit.</summary>
    public List<DefenderInfo> MissDefenders { get; } = [];

    public List<DefenderInfo> BuffDefendefs { get; } = [];

    /// <summary>The cell from which the skill is cast.</summary>
    public GridPos FormV2 { get; set; }

    public BattleCell? SkillCenter { get => field.OrNone(); set; }

    /// <summary>Timelines that other timelines start have none.</summary>
    public BattleBase? BattleBase { get => field.OrNone(); set; }

    public SoundManager? SoundManager { get; private set; }

    /// <summary>The attacker faces right, so what clips mark as mirrored is.</summary>
    public bool FlipX => Attacker?.IsRight == true;

    /// <summary>The name of a skill's timeline below <see cref="SkillFolder"/>.</summary>
    public static string PathOf(uint skpicId) => $"{skpicId / 100}/{skpicId}/{skpicId}";

    /// <summary>
    /// Copies a timeline onto its parent's layer, with the player's sound levels. One that is missing or broken is logged and
    /// replaced by an empty one, so that whoever waits for the end always gets it.
    /// </summary>
    /// <param name="missing">The error to log if there is no template.</param>
    public static TimeLineEditor Create(Template? template, SceneObject? parent, string missing = "A timeline is missing.")
    {
        var director = TryCopy(template, parent, missing) ?? Empty(parent);
        director.Object.Active = true;
        SoundManager.ApplyTimelineAudioTrackVolume(director.Object);
        if (parent != null)
            director.Object.SetLayerOfAll(parent.Layer);
        return director;
    }

    public void SetData(
        TimeLineEditorParameter parameter,
        uint heroGroupId,
        SkillSetting? xmlSkill,
        BattleUnit? attacker,
        IEnumerable<DefenderInfo?>? defenders,
        GridPos vFormV2,
        BattleBase? battleBase,
        BattleCell? cell = null)
    {
        Director ??= Get<TimelinePlayer>();
        TakeScene(parameter);
        (HeroGroupId, XmlSkill, Attacker, SkillCenter, FormV2) = (heroGroupId, xmlSkill, attacker, cell, vFormV2);
        BattleBase = battleBase ?? BattleBase;

        var all = (defenders ?? []).OfType<DefenderInfo>().ToList();
        var anyHit = all.Exists(defender => !defender.IsMiss);
        foreach (var defender in all)
            (anyHit && defender.IsMiss ? MissDefenders : Defenders).Add(defender);
        foreach (var group in Director?.RootTracks.Where(track => track.Name is HitGroup or MissGroup) ?? [])
        {
            foreach (var track in group.Children.Prepend(group))
                track.Muted = anyHit != (group.Name == HitGroup);
        }
        foreach (var clip in Object.GetAllBelow<ParticleCreate>())
            clip.MakeRoomForAnimation();
    }

    public void Play(bool IsHideUnitInfo = true)
    {
        if (Director == null)
            EngineLog.Error($"{this} has no timeline to play.");
        Director?.Play();
        (Pause, Started) = (false, true);
        if (BattleBase is not { } battle)
            return;
        foreach (var unit in battle.AllUnitList)
        {
            unit.SetTimeLine();
            if (IsHideUnitInfo)
                unit.HideInfo();
        }

        ShowCells(false);
    }

    public void PlayToPause()
    {
        if (Director is not { State: TimelineState.Playing })
            return;
        Pause = true;
        Director.Pause();
    }

    public void PauseToPlay()
    {
        if (Director is not { State: TimelineState.Paused })
            return;
        Pause = false;
        Director.Resume();
    }

    protected override void OnCreated()
    {
        foreach (var source in Sounds)
            (source.Muted, source.Volume) = (SoundManager.SoundMute || SoundManager.SoundVolume == 0, SoundManager.SoundVolume);
        SoundManager = GData.Instance.GetService<SoundManager>();
    }

    protected override void OnUpdate()
    {
        if (!Started || Pause || (Director is { State: TimelineState.Playing } && !Stop))
            return;
        // First of all, so that an error below doesn't come again in every frame.
        Started = false;
        Director?.Stop();
        if (EndReset || Stop)
        {
            Attacker?.TimeLineEnd();
            Defenders.ForEach(defender => defender.TimeLineEnd());
            SetInObj?.DeleteObj();
        }

        Guard.Raise(this, EndFunc, this);
        IsTimeLineEnd = true;
        if (EndReset)
            Object.Destroy();
    }

    protected override void OnDestroyed()
    {
        ShowCells(true);
        DestroyParticles();
        SetInObj?.DeleteObj();
    }

    private static TimeLineEditor? TryCopy(Template? template, SceneObject? parent, string missing)
    {
        try
        {
            var copy = template?.Copy(parent);
            if (copy?.Get<TimeLineEditor>() is { Director: not null } director)
                return director;
            copy?.Destroy();
            EngineLog.Error(template == null ? missing : $"'{template.Name}' is no <timeline> with a {nameof(TimeLineEditor)}.");
        }
        catch (LayoutException error)
        {
            EngineLog.Error(error.Message);
        }

        return null;
    }

    internal static TimeLineEditor Empty(SceneObject? parent)
    {
        var holder = new SceneObject("Empty timeline", parent);
        var player = holder.Add<TimelinePlayer>();
        var director = holder.Add<TimeLineEditor>();
        director.Director = player;
        return director;
    }

    private void ShowCells(bool shown)
    {
        if (isEditor && BattleBase?.m_Cells.OrNone() is { } cells)
            cells.Active = shown;
    }
}

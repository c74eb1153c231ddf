using System.Collections;
using System.Numerics;
using BattleSpace;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace Assets.Modules.Battle;

/// <summary>The cut-in of a big skill: its user and its name on a coloured band. It begins unseen; its animation shows it.</summary>
public sealed class SetIn : Component, ITimelineEffect
{
    [Wired] public SceneObject m_Particle = null!;
    [Wired] public SceneObject m_ParticleTransform = null!;
    [Wired] public Graphic m_Background = null!;
    [Wired] public Graphic m_RightMask = null!;
    [Wired] public Graphic m_LeftMask = null!;
    [Wired] public Particles m_ParticleLine = null!;
    [Wired] public CanvasGroup m_HeroPic = null!;
    [Wired] public Text m_SkillName = null!;

    public bool m_MaskIsFollowCamera = true;

    // Templates may carry these; the clip's colours count.
    public Color m_BackgroundColor = Color.White, m_LineColor = Color.White;

    /// <summary>The clip of the hero's skeleton that is played over all others.</summary>
    public string Pose = "";

    [Wired] private CommonHeroPicSet Portrait = null!;
    [Wired] private Image SmallFigure = null!;
    [Wired] private Text HeroName = null!;

    public uint m_HeroId { get; private set; }

    public void Initialize(uint heroGroupId, Color backgroundColor, Color lineColor, bool maskIsFollowCamera)
    {
        (m_HeroId, m_MaskIsFollowCamera) = (heroGroupId, maskIsFollowCamera);
        (m_Background.Color, m_ParticleLine.Color) = (backgroundColor, lineColor);
        (m_RightMask.Color, m_LeftMask.Color) = (m_RightMask.Color.WithAlpha(0), m_LeftMask.Color.WithAlpha(0));
        (m_HeroPic.Alpha, m_SkillName.Color) = (0, Color.Clear);
        m_Particle.Active = m_Background.Object.Active = false;
    }

    /// <summary>Fills in who uses which skill. A unit that is no hero shows the figure that it has on the board.</summary>
    public void SetData(TimeLineEditor aTimeLineEditor)
    {
        aTimeLineEditor.BattleBase?.AnnounceCutIn();
        var user = aTimeLineEditor.Attacker;
        var hero = HeroOf(aTimeLineEditor.BattleBase, user);
        m_SkillName.Content = SkillOf(aTimeLineEditor)?.Name ?? "";
        HeroName.Content = user?.m_BHero?.pName is { Length: > 0 } name ? name : hero?.Name ?? "";
        if (hero != null)
        {
            Portrait.Look.Blinks = false;
            Portrait.SetPic(hero, ready: () => Portrait.Look.Figure?.Play(SkeletonView.TrackCount - 1, Pose, loops: false));
        }
        else if (user?.View is BattleCharacterView2D { m_SpriteRenderer.Sprite: { } sprite })
        {
            (SmallFigure.Sprite, SmallFigure.Object.Active) = (sprite, true);
        }
    }

    public void MaskRotation(Vector3 cameraRotation)
    {
        if (!m_MaskIsFollowCamera)
            m_RightMask.Object.LocalAngles = m_ParticleTransform.LocalAngles = -cameraRotation;
    }

    public void DeleteObj() => Object.Destroy();

    /// <summary>Lets the portrait's pictures come while the camera is still on its way to the user.</summary>
    internal static IEnumerator Announce(BattleBase battle, BattleUnit user)
    {
        if (HeroOf(battle, user)?.SkeletonPath() is not { } path || !Asset.Exists<Skeleton>(path))
            yield break;
        var load = Asset.LoadAsync<Skeleton>(path);
        yield return load;
        load.Result?.Announce();
    }

    /// <summary>The hero that the user is, or that a foe or a tool's figure looks like.</summary>
    internal static HeroSetting? HeroOf(BattleBase? battle, BattleUnit? user)
    {
        return user?.m_BHero switch
        {
            { xmlEnemy: { dataType: EnemySetting.DataType.Hero } foe } => Find(foe.picId),
            { xmlHero: null, fakeID: > 0 and var figure } => Find(figure),
            var model => model?.xmlHero,
        };

        HeroSetting? Find(uint id) => battle?.m_Settings.Heros.FirstOrDefault(hero => hero.Id == id);
    }

    /// <summary>Tutorials, stories and tools play a timeline without its skill; the timeline's name tells whose it is.</summary>
    private static SkillSetting? SkillOf(TimeLineEditor show) => show.XmlSkill
        ?? (uint.TryParse(string.Concat(show.Object.Name.TakeWhile(char.IsAsciiDigit)), out var id)
            ? show.BattleBase?.m_Settings.Skills.FirstOrDefault(skill => skill.SkpicID == id)
            : null);
}

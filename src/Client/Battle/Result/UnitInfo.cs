/*
 * Shows one unit's way from its old level and experience to the new ones. A SetData overload loads
 * the figure and badges and hands an ExpCount to Begin, which shows the starting state. ShowExpAni
 * then advances the count frame by frame, while SkipUnitExpBarAni jumps to its end; both settle it
 * through Finish, and ShowCount writes each state to the screen. The time of the last level-up
 * sound is static, so that units shown together share one sound.
 */
using System.Collections;
using System.Numerics;
using Assets.Modules.Badges;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace BattleSpace;

/// <summary>A hero or monster on the result screen: its figure, its level, and the experience that it gains.</summary>
public sealed class UnitInfo : GameComponent
{
    public const float ShowShadowTime = 0.25f;

    /// <summary>The rows of the experience table above it are no levels.</summary>
    private const int LastLevel = 100;

    private const uint MaxString = 21;

    /// <summary>Seconds within which all who rise are heard as one. Each by themselves, six would be six times as loud.</summary>
    private const double SameMoment = 0.2;

    /// <summary>
    /// Starts one full span before zero, so that a rise at time 0 is heard: 0 - (-0.2) is not below
    /// 0.2.
    /// </summary>
    private static double _heardRising = -SameMoment;

    [Wired] private Image StayPointBG = null!;
    [Wired] private TweenAlpha StayPointTwnA = null!;
    [Wired] private ImageHeroAni UnitSD = null!;
    [Wired] private TweenAlpha UnitShadowTwnA = null!;
    [Wired] private Animator ExpUp = null!;
    [Wired] private Text ExpUpText = null!;
    [Wired] private DigitImages LvValue = null!;
    [Wired] private SceneObject Growth = null!;
    [Wired] private SceneObject ToNext = null!;
    [Wired] private Text ExpValue = null!;

    /// <summary>Stands in for what is missing to the next level, while the player's own level is in the way.</summary>
    [Wired] private SceneObject LevelLimit = null!;
    [Wired] private Slider ExpBarFill = null!;
    [Wired] private TweenAlpha BadgeTwnA = null!;
    [Wired] private Image[] BadgeImages = null!;
    [Wired] private Animator LevelUp = null!;
    [Wired] private Particles Cheer = null!;
    [Wired(".")] private TweenPosition PositionTween = null!;

    /// <summary>
    /// Null until a SetData has found all it needs; ShowExpAni and Finish do nothing before that.
    /// </summary>
    private ExpCount? _count;

    public enum DataType
    {
        Hero = 0,
        Monster = 1,
    }

    public enum Direction
    {
        Left = 0,
        Right = 1,
    }

    /// <summary>
    /// Read once in SetData, so it must be set before, as must the monsters' one.
    /// </summary>
    public Sprite? HeroStayPoint { get; set; }

    public Sprite? MonsterStayPoint { get; set; }

    /// <summary>The player's own level, which nobody outgrows.</summary>
    public int TopLevel { get; set; } = int.MaxValue;

    public HeroData? NewHeroData { get; private set; }

    public MonsterData? NewMonsterData { get; private set; }

    public DataType dataType { get; private set; }

    public bool IsLoadEnd => UnitSD.IsLoadEnd;

    public void SetData(HeroData? oldheroData, HeroData? newHeroData, int getHeroExp)
    {
        // With either state or the setting missing, the view is left just as it was.
        if (oldheroData == null || newHeroData == null || Settings.Heros.Find(oldheroData.SettingId) is not { } hero)
            return;
        (dataType, NewHeroData, StayPointBG.Sprite) = (DataType.Hero, newHeroData, HeroStayPoint);
        UnitSD.SetData(hero);
        // A hero with an empty id is not looked up and shows no badges.
        ShowBadges(newHeroData.Id == Guid.Empty ? [] : Service<BadgeManager>().FindBadgeByHeroId(newHeroData.Id));
        Begin(new(Costs(row => row.HeroExp), oldheroData.Level, oldheroData.Exp, newHeroData.Level, newHeroData.Exp), getHeroExp);
    }

    public void SetData(MonsterData? oldMonsterData, MonsterData? newMonsterData, int getHeroExp)
    {
        if (oldMonsterData == null || newMonsterData == null || Settings.Monsters.Find(oldMonsterData.SettingId) is not { } monster)
            return;
        (dataType, NewMonsterData, StayPointBG.Sprite) = (DataType.Monster, newMonsterData, MonsterStayPoint);
        UnitSD.SetData(monster);
        // Runs through the badge places with no badges, so that none stay from a hero shown here
        // before.
        ShowBadges([]);
        Begin(new(Costs(row => row.MonsterExp), oldMonsterData.Level, oldMonsterData.Exp, newMonsterData.Level, newMonsterData.Exp), getHeroExp);
    }

    public IEnumerator ShowExpAni()
    {
        if (_count == null)
            yield break;
        SetAni("cf");
        ExpUp.Play("Gain");
        yield return Wait.Seconds(2 * BattleResult.DelayTime);
        // The time left shrinks by frame time, so the length does not hang on the frame rate. Each
        // frame moves the count by its share of DurTime.
        for (var left = BattleResult.UnitExpBarDurTime; left > 0; left -= Clock.Delta)
        {
            if (_count.Advance(Clock.Delta / BattleResult.DurTime))
            {
                Celebrate();
                SetAni("v");
                // Stays off until the next SetAni, which switches the animator on again before it
                // plays.
                UnitSD.Animator?.Enabled = false;
            }

            ShowCount(_count);
            yield return null;
        }

        // The frames need not add up to the exact end, so Finish sets the final values and
        // celebrates a rise that is still due.
        Finish();
        SetAni("v");
    }

    public void SkipUnitExpBarAni()
    {
        // Needs no ShowExpAni before it: Finish takes the count from wherever it stands to the
        // end.
        ExpUp.Play("Rest");
        Finish();
        SetAni("wf");
    }

    public void TweenPosition(Vector3 from, Vector3 to, float duration) => PositionTween.PlayOnce(from, to, duration);

    public void SkipTweenPosition(Vector3 place) => PositionTween.StopAt(place);

    /// <summary>Takes all but the figure away, and gives that a shadow to run on.</summary>
    public IEnumerator ShowShadow()
    {
        LevelUp.Play("Rest");
        BadgeTwnA.PlayOnce(1, 0, ShowShadowTime);
        StayPointTwnA.PlayOnce(1, 0, ShowShadowTime);
        UnitShadowTwnA.PlayOnce(0, 1, ShowShadowTime);
        // The three fades run together, so one wait of their common length covers them all.
        yield return Wait.Seconds(ShowShadowTime);
    }

    /// <summary>
    /// Mirrors the figure alone by a negative width; the rest of the view keeps its direction.
    /// </summary>
    public void SetDirection(Direction direction) => UnitSD.Object.LocalScale = new(direction == Direction.Left ? 1 : -1, 1, 1);

    public void SetAni(string aniName)
    {
        UnitSD.Animator?.Enabled = true;
        UnitSD.Animator?.Play(aniName);
    }

    protected override void OnCreated() => UnitSD.IsShowShadow = false;

    private static Func<int, long> Costs(Func<ExpSetting, long> column) => ExpCount.Costs(Settings, row => row.Id <= LastLevel ? column(row) : 0);

    private void Begin(ExpCount count, int gain)
    {
        _count = count;
        // Who has caught up with the player learns nothing.
        ExpUpText.Content = count.Gain == 0 ? "" : $"+{gain}";
        ShowCount(count);
    }

    private void Finish()
    {
        if (_count == null)
            return;
        if (_count.Finish())
            Celebrate();
        ShowCount(_count);
    }

    private void Celebrate()
    {
        LevelUp.Play("Cheer");
        Cheer.Play();
        // Measured from the last sound played, not the last rise: rises at 0, 0.15 and 0.25
        // seconds are heard at 0 and 0.25. A negative difference, as after a restarted clock,
        // plays the sound instead of muting it.
        if (Clock.UnscaledTime - _heardRising is >= 0 and < SameMoment)
            return;
        _heardRising = Clock.UnscaledTime;
        PlaySound("system/unit_levelup");
    }

    private void ShowCount(ExpCount count)
    {
        LvValue.Show(count.Level);
        ExpBarFill.Value = count.Fill;
        // With a TopLevel of 40 and a highest level of 100, level 39 shows what is needed, level
        // 40 the limit in place of Growth, and level 100 the closing text with Growth but no
        // limit.
        ToNext.Active = count.Level < Settings.GetHighestLevel();
        ExpValue.Content = ToNext.Active ? $"{count.Needed:N0}" : Settings.GetString(MaxString);
        LevelLimit.Active = count.Level >= TopLevel && ToNext.Active;
        Growth.Active = !LevelLimit.Active;
    }

    private void ShowBadges(BadgeData[] badges)
    {
        // Goes by places, not badges: surplus badges are left out, and a place without a badge, or
        // whose badge has no group setting, loads null.
        foreach (var (place, image) in BadgeImages.Index())
        {
            var row = badges.ElementAtOrDefault(place) is { } badge && badge.GetGroupSetting(Settings) != null ? badge.GetSetting(Settings) : null;
            image.Load(row == null ? null : $"IconBadge/{row.PicName}");
        }
    }
}

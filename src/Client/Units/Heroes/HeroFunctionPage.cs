/*
 * Fits the general growth host to the player's heroes: it supplies the header marks, the preview
 * of chosen items, the request and the level-up show. SetData hands the hero, the list and the tab
 * number to Open. Server data comes in by UpdateHero and CheckLevelUp, which turn records into a
 * BHero with OwnedHeroes.Build before passing them on.
 */
using Assets.Modules.Battle;
using Assets.Modules.Heros;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using Vyr.Engine;
using Vyr.Sound;
using Vyr.Units;

namespace HeroSpace;

/// <summary>One hero of the player: who it is, and a tab for each way in which it can grow.</summary>
public sealed partial class HeroFunctionPage : GrowthHost
{
    [Wired] private HeroHeader Header = null!;
    [Wired] private Button DetailBtn = null!;
    [Wired] private Button InteractiveBtn = null!;
    [Wired] private SceneObject ParticleArea = null!;
    [Wired] private Template LevelUpAnimPrefab = null!;

    private readonly HeroManager HeroManager = Service<HeroManager>();
    /// <summary>
    /// The newest level-up effect. It is removed before another is made, on a step to another hero
    /// and when the page is enabled, so effects don't pile up.
    /// </summary>
    private LevelUpAnim? m_LvUpAnim;

    public Action<BHero>? OnClickHeroInteractiveBtn { get; set; }

    public BHero? SelectHero => Shown;

    protected override ExpPage LevelPage => strengthenHeroPage;

    /// <param name="heros">The heroes to step through, in the order of the list.</param>
    /// <param name="page">The tab to open.</param>
    public void SetData(BHero hero, IReadOnlyList<BHero> heros, PageType page) => Open(hero, heros, (int)page);

    /// <summary>Shows the hero as the player's records have it now.</summary>
    public void UpdateHero(IReadOnlyList<BHero> heros)
    {
        if (SelectHero == null)
            return;
        // The hero is looked up again by id, as the one shown may be older than the record. If the
        // record is gone, the page stays as it is.
        if (HeroManager.TryGet(SelectHero.Id, out var record))
            Redraw(OwnedHeroes.Build(record), heros);
        else
            EngineLog.Error("hero data is null");
    }

    public void CheckAndSendHeroStrengthen() => SendChosen();

    public void CheckLevelUp(M2C_StrengthenHero reply)
    {
        if (reply.heroData != null)
            CheckLevelUp(OwnedHeroes.Build(reply.heroData));
    }

    /// <summary>Lets the hero finish first, who may be fed without a pause.</summary>
    public void PlayHeroVoice(Func<HeroSetting, string> line)
    {
        // While a main voice is playing the new line is dropped, not queued.
        if (SelectHero?.xmlHero is { } hero && GData.Instance.GetService<SoundManager>() is { IsMainVoicePlaying: false } sound)
            sound.PlayVoice(line(hero));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        MakeTabs();
        DetailBtn.Clicked = () =>
        {
            // Chosen items are sent before the details open over the page.
            CheckAndSendHeroStrengthen();
            if (SelectHero != null)
                HeroDetailWnd.Create(SelectHero);
        };
        InteractiveBtn.Clicked = () =>
        {
            if (SelectHero != null)
                OnClickHeroInteractiveBtn?.Invoke(SelectHero);
        };
    }

    protected override void OnEnabled()
    {
        // An effect cut off when the page was hidden would otherwise still be there.
        m_LvUpAnim.OrNone()?.Object.Destroy();
        PanelSlide.Of(Object).In();
    }

    protected override void ShowHeader(BHero unit)
    {
        Header.SetData(unit);
        MarkTab((int)PageType.Strengthen, HeroGrowthCheck.CanLevelUp(unit));
        MarkTab((int)PageType.Skill, HeroGrowthCheck.CanRaiseSkill(unit));
        MarkTab((int)PageType.Exceed, HeroGrowthCheck.CanAddStar(unit));
    }

    /// <summary>
    /// ExpBatch works on a copy and holds it at the player's level: with a player at 30, growth to
    /// 32 becomes level 30, and if level 31 has a HeroExp of 500, the experience becomes 499.
    /// </summary>
    protected override BHero Preview(BHero unit, ExpBatch items) => OwnedHeroes.Build(items.Preview(unit.dbHero!, Character.Level));

    protected override void SendStrengthen(Guid unitId, List<ItemCnt> items) =>
        AskAndGoOn<M2C_StrengthenHero>(() => HeroManager.SendStrengthenHero(unitId, items));

    protected override void PlayGrowth(BHero grown)
    {
        // The voice is asked for once per growth, while the effect is made anew whenever the page
        // runs the callback.
        PlayHeroVoice(HeroExtensions.GetHeroLevelUpVoice);
        strengthenHeroPage.PlayAddExpAni(grown.dbHero, () =>
        {
            m_LvUpAnim.OrNone()?.Object.Destroy();
            m_LvUpAnim = LevelUpAnimPrefab.Copy<LevelUpAnim>(ParticleArea);
            m_LvUpAnim.Object.SetLayer(ParticleArea.Layer);
        });
    }

    /// <summary>
    /// The effect belongs to the hero that is being left.
    /// </summary>
    protected override void OnStep(BHero next, int way) => m_LvUpAnim.OrNone()?.Object.Destroy();

    /// <summary>The tabs.</summary>
    public enum PageType : byte
    {
        /// <summary>
        /// The values double as tab numbers in Open, AddTab and MarkTab. None has no row in Tabs,
        /// so it must not be opened.
        /// </summary>
        None = 0,
        Strengthen = 1,
        Equip = 2,
        Badge = 3,
        Skill = 4,
        Exceed = 5,
    }
}

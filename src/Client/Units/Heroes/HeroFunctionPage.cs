using Assets.Modules.Battle;
using Assets.Modules.Characters;
using Assets.Modules.Heros;
using GameCore.HerosGameCore;
using Vyr.Engine;
using Vyr.Sound;

namespace HeroSpace;

/// <summary>One hero of the player: who it is, and a tab for each way in which it can grow.</summary>
public sealed partial class HeroFunctionPage : GameComponent
{
    /// <summary>How far the list moves for each hero that the player steps on.</summary>
    private const float ListStep = 200;

    [Wired] private HeroHeader Header = null!;
    [Wired] private Button LastBtn = null!;
    [Wired] private Button NextBtn = null!;
    [Wired] private Button DetailBtn = null!;

    private readonly HeroManager HeroManager = Service<HeroManager>();
    private readonly Character Character = Service<Character>();

    /// <summary>Gets how far the player has stepped through the list.</summary>
    public Action<float>? OnUpdateSelectHeroScroll { get; set; }

    /// <summary>The heroes to step through, in the order of the list.</summary>
    public IReadOnlyList<BHero> Heros { get; set; } = [];

    public BHero? SelectHero { get; private set; }

    /// <param name="page">The tab to open.</param>
    public void SetData(BHero hero, IReadOnlyList<BHero> heros, PageType page)
    {
        Heros = heros;
        ShowHero(hero);
        OpenPage(page == PageType.None ? PageType.Strengthen : page);
    }

    /// <summary>Shows the hero as the player's records have it now.</summary>
    public void UpdateHero()
    {
        if (SelectHero == null)
            return;
        if (!HeroManager.TryGet(SelectHero.Id, out var record))
        {
            EngineLog.Error("hero data is null");
            return;
        }

        ShowHero(OwnedHeroes.Build(record));
        if (_chosen.IsEmpty)
            _pages[_page].SetData(SelectHero);
        else
            ShowPreview();
    }

    public void PlayHeroVoice(Func<HeroSetting, string> line)
    {
        if (SelectHero?.xmlHero is { } hero)
            GData.Instance.GetService<SoundManager>()?.PlayVoice(line(hero));
    }

    protected override void OnCreated()
    {
        MakeTabs();
        StartLevels();
        LastBtn.Clicked = () => Step(-1);
        NextBtn.Clicked = () => Step(1);
        DetailBtn.Clicked = () =>
        {
            CheckAndSendHeroStrengthen();
            if (SelectHero != null)
                HeroDetailWnd.Create(SelectHero);
        };
    }

    /// <summary>However the player leaves, what was chosen is used.</summary>
    protected override void OnDisabled() => CheckAndSendHeroStrengthen();

    private void ShowHero(BHero hero)
    {
        SelectHero = hero;
        Header.SetData(hero);
        LastBtn.Object.Active = NextBtn.Object.Active = Heros.Count > 1;
    }

    /// <summary>Goes to a neighbour in the list, which has no end.</summary>
    private void Step(int way)
    {
        var place = Heros.ToList().FindIndex(hero => hero.uHeroID == SelectHero?.uHeroID);
        if (IsLevelling || place < 0 || Heros.Count < 2)
            return;
        var target = (place + way + Heros.Count) % Heros.Count;
        OnUpdateSelectHeroScroll?.Invoke((target - place) * ListStep);
        CheckAndSendHeroStrengthen();
        ShowHero(Heros[target]);
        OpenPage(_page);
    }

    /// <summary>The tabs.</summary>
    public enum PageType : byte
    {
        None = 0,
        Strengthen = 1,
        Equip = 2,
        Badge = 3,
        Skill = 4,
        Exceed = 5,
    }
}

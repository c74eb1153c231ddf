using System.Collections;
using GameCore;
using GameCore.DrawCardGameCore;
using GameCore.HerosGameCore;
using Vyr.Engine;
using Vyr.Sound;
using Vyr.Units;

namespace DrawCardSpace;

/// <summary>
/// The stage on which heroes show themselves one after the other. Its animation calls the steps; a touch leads on.
/// </summary>
public abstract partial class SummonStage : GameComponent
{
    private const uint KeepsakesString = 2035;
    private const uint NewString = 2036;
    private const uint KnownString = 2037;

    /// <summary>The light of the rarities that have a show of their own; others take the nearest.</summary>
    private static readonly Color[] RareColors = [Color.Parse("#8FF0C0"), Color.Parse("#7FBCFF"), Color.Parse("#FFD66B")];

    [Wired] private CommonHeroPicSet HeroPicSetM = null!;
    [Wired] private CommonHeroPicSet HeroPicSetS = null!;
    [Wired] private Text HeroIntroduce = null!;
    [Wired] private Atlas IconAtlas = null!;
    [Wired] private Image HeroElement = null!;
    [Wired] private Image HeroRarity = null!;
    [Wired] private Text HeroName = null!;
    [Wired] private Text HeroTitle = null!;
    [Wired] private Text HeroNews = null!;

    /// <summary>What shines in the colour of the rarity.</summary>
    [Wired] private Image[] Shine = null!;

    private readonly List<DrawCardResultData> Results = [];
    private HeroSetting? m_HeroSetting;
    private Routine? _reveal;

    /// <summary>The show waits for its first part to end.</summary>
    protected bool bAnim;

    /// <summary>A new hero introduces themselves.</summary>
    private bool bInIntroduce;

    /// <summary>A touch may still cut an introduction short.</summary>
    private bool isPlayNewAni = true;

    [Wired(".")] protected Animator MainAnimator { get; private set; } = null!;

    protected IDrawAniParent ParentWnd { get; private set; } = null!;

    private M2C_DrawCard NowDrawCardResult { get; set; } = null!;

    private int Rarity => Math.Clamp((int)(m_HeroSetting?.Rare ?? HeroRare.R), (int)HeroRare.R, (int)HeroRare.SSR);

    private Color RareColor => ColorOf((HeroRare)Rarity);

    public void SetData(M2C_DrawCard? receive, IDrawAniParent? parentWnd)
    {
        if (receive == null || parentWnd == null)
            return;
        (NowDrawCardResult, ParentWnd) = (receive, parentWnd);
        StartRoutine(Begin());
    }

    /// <summary>The first hero need not wait any longer.</summary>
    internal void EndWait() => bAnim = false;

    internal static Color ColorOf(HeroRare rare) => RareColors[Math.Clamp((int)rare - 1, 0, RareColors.Length - 1)];

    /// <summary>What a hero leaves whom the player has already.</summary>
    internal static string DescribeKeepsakes(HeroSetting hero) => Settings.Strings.Format(KeepsakesString, Settings.GetHeroTransToFrag(hero.Rare));

    /// <summary>What comes before the first hero.</summary>
    protected abstract IEnumerator Open(HeroRare rarest);

    /// <summary>Begins to load the heroes who are to come, so that none of them keeps the stage waiting.</summary>
    protected void LoadHeroesAhead()
    {
        foreach (var hero in Results.Select(card => card.GetSetting(Settings)!).Distinct())
        {
            AssetLoader.LoadAsync<Template>(hero.SpinePath());
            AssetLoader.LoadAsync<Atlas>(hero.DialogAtlasPath());
        }
    }

    /// <summary>Heroes whom the game data don't know can't be shown, so they are left to the results.</summary>
    private IEnumerator Begin()
    {
        Results.AddRange(NowDrawCardResult.ResultDatas.Where(card => card?.GetSetting(Settings) != null));
        MainAnimator.SetSwitch("onClick", false);
        yield return Open(Results.Select(card => card.GetSetting(Settings)!.Rare).DefaultIfEmpty().Max());
        ShowNext(introduces: true);
    }

    private void EndIntroduction() => bInIntroduce = false;

    private void EndNewShow() => isPlayNewAni = false;

    private void ShowNext(bool introduces)
    {
        _reveal?.Stop();
        _reveal = StartRoutine(Results.Count == 0 ? End() : Reveal(Results[0], introduces));
    }

    private IEnumerator Reveal(DrawCardResultData card, bool introduces)
    {
        m_HeroSetting = card.GetSetting(Settings)!;
        isPlayNewAni = true;
        bInIntroduce = card.IsNew && introduces;
        if (!card.IsNew)
            MainAnimator.SetSwitch("onClick", true);
        if (bInIntroduce)
            MainAnimator.SetSwitch("SoundPlayOver", true);
        else
            PlayHeroVoice2();
        // The stage stands still until its hero is there.
        MainAnimator.Enabled = false;
        var atlas = AssetLoader.LoadAsync<Atlas>(m_HeroSetting.DialogAtlasPath());
        yield return AssetLoader.LoadAsync<Template>(m_HeroSetting.SpinePath());
        yield return atlas;
        ParentWnd.ParentSetDrawCardBG(false);
        Fill(m_HeroSetting, atlas.GetAsset(), bInIntroduce);
        HeroNews.Content = card.IsNew ? Settings.GetString(NewString) : Settings.Strings.Format(KnownString, DescribeKeepsakes(m_HeroSetting));
        // Only now, since each state begins with a flash, which would stay while the hero is loaded.
        MainAnimator.Play(!card.IsNew ? $"MemberRare{Rarity}_Again" : introduces ? $"NewcomerRare{Rarity}_Introduce" : $"NewcomerRare{Rarity}_Debut");
        yield return Wait.EndOfFrame;
        MainAnimator.Enabled = true;
    }

    private void Fill(HeroSetting hero, Atlas? atlas, bool introduces)
    {
        foreach (var portrait in new[] { HeroPicSetM, HeroPicSetS })
        {
            portrait.ClearSpine();
            portrait.SetPic(hero, hero.DrawExpression, atlas);
        }

        foreach (var image in Shine)
            image.Color = RareColor.WithAlpha(image.Color.A);
        HeroElement.SetImage(IconAtlas[hero.ElementPicName()], isResize: false);
        HeroRarity.SetImage(IconAtlas[hero.RarePicName()], isResize: false);
        HeroName.Content = hero.FullName;
        HeroTitle.Content = hero.Job;
        HeroIntroduce.Content = introduces ? hero.FirstDrawTalk : "";
    }
}

using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

// Experience items: the hero grows before the player's eyes, and the server hears of it when the player moves on.
public sealed partial class HeroFunctionPage
{
    [Wired] private SceneObject ParticleArea = null!;
    [Wired] private Template LevelUpAnimPrefab = null!;

    private ExpBatch _chosen = null!;
    private LevelUpAnim? m_LvUpAnim;

    /// <summary>The hero can't be changed while it gains levels.</summary>
    private bool IsLevelling => strengthenHeroPage.IsPlaying;

    /// <summary>Sends all items that were chosen for the hero, in one request.</summary>
    public void CheckAndSendHeroStrengthen()
    {
        if (SelectHero is not { dbHero: { } hero } || _chosen.IsEmpty)
            return;
        // Until the answer is there, the hero stays as the player has seen it grow.
        var grown = _chosen.Preview(hero, Character.Level);
        HeroManager.SendStrengthenHero(hero.Id, _chosen.Take());
        ShowHero(OwnedHeroes.Build(grown));
    }

    /// <summary>The server has levelled a hero up. What was chosen by hand has been shown already.</summary>
    public void CheckLevelUp(M2C_StrengthenHero reply)
    {
        if (reply.heroData?.Id == SelectHero?.Id && strengthenHeroPage is { IsRunning: true, m_IsAutoLvUp: true })
            PlayGrowth(reply.heroData);
    }

    private void StartLevels()
    {
        _chosen = new ExpBatch(Settings);
        strengthenHeroPage.UsedExpItem = _chosen;
        strengthenHeroPage.OnClickExpItemObj = ClickExpItem;
    }

    private void ClickExpItem(ItemSetting item, uint count)
    {
        if (SelectHero?.dbHero is not { } hero)
            return;
        _chosen.Add(item.Id, count);
        PlayGrowth(_chosen.Preview(hero, Character.Level));
        ShowPreview();
    }

    /// <summary>The hero with what is chosen for it.</summary>
    private void ShowPreview()
    {
        var preview = OwnedHeroes.Build(_chosen.Preview(SelectHero!.dbHero!, Character.Level));
        strengthenHeroPage.SetData(preview);
        Header.SetData(preview);
    }

    private void PlayGrowth(HeroData? grown) => strengthenHeroPage.PlayAddExpAni(grown, () =>
    {
        PlayHeroVoice(HeroExtensions.GetHeroLevelUpVoice);
        m_LvUpAnim.OrNone()?.Object.Destroy();
        m_LvUpAnim = LevelUpAnimPrefab.Copy<LevelUpAnim>(ParticleArea);
        m_LvUpAnim.Object.SetLayer(ParticleArea.Layer);
    });
}

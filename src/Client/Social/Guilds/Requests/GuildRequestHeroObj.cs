/*
 * Fills one row of the hero picker with the hero's pictures and the fragments owned against those
 * needed. GuildRequesSelecttHeroWnd supplies the star and the selection, and sets the click
 * handler.
 */
using Assets.Modules.HeroFrags;
using GameCore.HerosGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Units;

namespace GuildSpace;

/// <summary>A hero to pick, with the fragments that the player has and those that its next star takes.</summary>
public sealed class GuildRequestHeroObj : GameComponent
{
    [Wired(".")] private Button Button = null!;
    [Wired] private Text Title = null!;
    [Wired] private Image HeroIcon = null!;
    [Wired] private Image Element = null!;
    [Wired] private Image Rank = null!;
    [Wired] private Image HeroFragIcon = null!;
    [Wired] private Text FragAmount = null!;
    [Wired] private SceneObject Select = null!;

    public Action? OnClickHeroListObj
    {
        set => Button.Clicked = value;
    }

    public void SetData(HeroSetting hero, int star, bool isSelected)
    {
        // A hero without a fragment record counts as zero.
        var owned = Service<HeroFragManager>().TryGet(hero.Id, out var frag) ? frag.Count : 0;
        // Without a quote for the next star the need is zero, and the amount is then shown alone:
        // 12 owned of 30 needed reads "12 / 30", with no need just "12".
        var need = HeroGrowth.QuoteExceed(hero, star, Settings)?.Count ?? 0;
        Title.Content = hero.Name;
        HeroIcon.Load(hero.IconPath());
        // The fragment has no picture of its own here and uses the hero's icon.
        HeroFragIcon.Load(hero.IconPath());
        Element.Load(ItemExtensions.FrameFolder + hero.ElementPicName());
        Rank.Load(ItemExtensions.FrameFolder + hero.RareBlockName());
        FragAmount.Content = need == 0 ? $"{owned}" : $"{owned} / {need}";
        Select.Active = isSelected;
    }
}

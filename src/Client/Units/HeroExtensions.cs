using GameCore.HerosGameCore;

namespace Vyr.Units;

/// <summary>Where a hero's pictures and figures lie.</summary>
public static class HeroExtensions
{
    private static readonly string[] Ranks = ["1", "2", "3", "4", "5", "6"];

    public static string IconPath(this HeroSetting hero) => $"Assets/Bundles/HeroHead/HeroHead_{hero.GetPicId}.png";

    public static string Icon2Path(this HeroSetting hero) => $"Assets/Bundles/HeroHead2/HeroHead2_{hero.GetPicId}.png";

    public static string CardPath(this HeroSetting hero) => $"Assets/Bundles/HeroCard/HeroCard_{hero.GetPicId}.png";

    public static string SDPath(this HeroSetting hero) => $"Assets/Bundles/HeroSD/{hero.GetSdId}";

    /// <summary>The sign of the hero's rarity; nothing for an unknown one.</summary>
    public static string RarePicName(this HeroSetting hero) => Named("herorare_", (int)hero.Rare);

    /// <summary>The frame around the hero's head.</summary>
    public static string RareBlockName(this HeroSetting hero) => Named("icon_herorank_", (int)hero.Rare);

    private static string Named(string name, int rank) => rank >= 0 && rank < Ranks.Length ? name + Ranks[rank] : "";
}

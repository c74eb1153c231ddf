using GameCore.MonstersGameCore;

namespace Vyr.Units;

/// <summary>Where a monster's pictures and figures lie, and what they are called in their atlases.</summary>
public static class MonsterExtensions
{
    private const int RankCount = 4;

    public static string IconPath(this MonsterSetting monster) => $"Assets/Bundles/HeroHeadMonster/{monster.Id}.png";

    public static string SDPath(this MonsterSetting monster) => SDFigures.PathOf(monster.Id);

    public static string SDControllerPath(this MonsterSetting monster) => SDFigures.ControllerPathOf(monster.Id);

    public static string ElementPicName(this MonsterSetting monster) => GUIExtensions.ElementPicName(monster.Element);

    /// <summary>The frame around the monster's head; nothing for an unknown rarity.</summary>
    public static string FrameName(this MonsterSetting monster) => Ranked.Name("icon_herorank_", (int)monster.Rare, RankCount);

    public static string RarePicName(this MonsterSetting monster) => Ranked.Name("herorare_", (int)monster.Rare, RankCount);

    /// <summary>Monsters that are being fused belong to no list.</summary>
    public static bool CanShow(this MonsterData monster) =>
        (MonsterData.MonsterState)monster.State is not (MonsterData.MonsterState.OnFusion or MonsterData.MonsterState.Material);
}

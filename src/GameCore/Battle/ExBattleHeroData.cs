using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;

namespace GameCore.BattleGameCore;

/// <summary>A unit of the player after a battle together with its rows, for the checks of the server.</summary>
public class ExBattleHeroData : BattleHeroData
{
    public MonsterSetting? MonsterSetting { get; }

    public HeroSetting? HeroSetting { get; }

    /// <summary>All growth rows of the hero; none when one is missing.</summary>
    public HeroStatusSetting[]? HeroStatus { get; }

    public ExBattleHeroData(GameSettingContext settings, BattleHeroData data)
        : base(data)
    {
        if (dataType == (byte)DataType.PlayerMonster)
        {
            MonsterSetting = settings.Monsters.Find(SettingId);
            return;
        }
        HeroSetting = settings.Heros.Find(SettingId);
        var rows = HeroSetting?.AllStatusId.Select(settings.HeroStatus.Find).OfType<HeroStatusSetting>().ToArray();
        HeroStatus = rows?.Length == HeroSetting?.AllStatusId.Count ? rows : null;
    }

    public bool Exist => MonsterSetting != null || HeroStatus != null;
}

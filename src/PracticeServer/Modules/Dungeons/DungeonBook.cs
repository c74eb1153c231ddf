using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Dungeons;

/// <summary>The run through a dungeon that a player has open. Its units carry their wounds from floor to floor.</summary>
public sealed class DungeonBook(GameSettingContext settings)
{
    /// <summary>The character notes dungeons by their place in the table.</summary>
    public int GetPlace(DungeonSetting dungeon) => settings.Dungeons.Select(other => other.Id).ToList().IndexOf(dungeon.Id);

    public DungeonSetting? FindOpen(Player player) =>
        player.Character.DungeonCount <= 0 ? null : settings.Dungeons.ElementAtOrDefault(int.Log2(player.Character.DungeonCount));

    public bool IsFloorOfOpenRun(Player player, uint stageId) => FindOpen(player)?.GetAllStageInDungeon().Contains(stageId) == true;

    public static void NoteWounds(Player player, DungeonSetting dungeon, C2M_BattleFinish battle)
    {
        var own = battle.BattleHeroDatas.Where(unit => unit.dataType != (byte)BattleHeroData.DataType.Enemy)
            .Select(unit => unit.dataType == (byte)BattleHeroData.DataType.PlayerMonster
                ? (unit, DungeonData.UnitType.Monster, unit.MonsterId)
                : (unit, DungeonData.UnitType.Hero, unit.HeroId));
        var lent = battle.AllyHeroDatas.Select(unit => (unit, DungeonData.UnitType.Enemy, unit.HeroId));
        foreach (var ((unit, type, id), index) in own.Concat(lent).Select((entry, index) => (entry, index)))
        {
            var data = player.Dungeon.GetAll(known => known.UnitId == id).FirstOrDefault()
                ?? new DungeonData { Id = Guid.NewGuid(), CharacterId = player.Id, UnitId = id, Type = (byte)type, EnemyId = unit.EnemyId };
            data.StageGroup = dungeon.Id;
            data.StageId = battle.uStageID;
            data.Index = (byte)index;
            data.HpLost = unit.MaxHp <= 0 ? 100 : (uint)Math.Clamp(100 - (100L * unit.Hp / unit.MaxHp), 0, 100);
            data.Aoyi = unit.Aoyi;
            data.Tactic = unit.Tactic;
            data.UpdateTime = player.Now;
            player.Dungeon.UpdateDungeon(data);
        }
    }
}

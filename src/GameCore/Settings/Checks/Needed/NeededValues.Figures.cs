namespace GameCore;

/// <remarks>Heroes, monsters and enemies.</remarks>
internal sealed partial class NeededValues
{
    private IEnumerable<string> FindLostOfFigures(GameSettingContext tables) =>
    [
        .. Lacking(tables.Heros, "name", "atkskillid", "base_move", "expression_group", "status_id_1", "status_id_2", "status_id_3", "status_id_4", "status_id_5"),
        .. Lacking(SettingNotes.HeroesOfPlayers(tables), "sort_num", "skill_group_id1", "aoyi_group_id"),
        .. Lacking(tables.HeroStatus, "base_hp", "base_atk", "rap", "max_rap"),
        .. Lacking(tables.Monsters, "name", "sort_num", "atkskill", "base_hp", "base_atk", "rap", "max_rap", "base_move"),
        .. Lacking(tables.Enemys, "name", "picid", "level", "atkskill", "hp", "atk", "rap", "max_rap"),
    ];
}

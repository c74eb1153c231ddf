using GameCore.MonstersGameCore;
using GameCore.PvpGameCore;
using PracticeServer.Players;
using static GameCore.PvpGameCore.M2C_EditMonsterPvpParty;

namespace PracticeServer.Modules.Pvp;

public sealed partial class Arena
{
    /// <summary>Stores a party in the place of the one of its type. A refusal changes nothing.</summary>
    public Result SetParty(Player player, PartyType type, MonsterPvpPartyData[] members)
    {
        if (Check(player, type, members) is var refusal and not Result.Success)
            return refusal;
        player.Pvp.PartyDatas =
        [
            .. (player.Pvp.PartyDatas ?? []).Where(member => member.cPartyType != (byte)type),
            .. members.Select(member => new MonsterPvpPartyData(player.Id, member.MonsterId, (byte)type, member.PosX, member.PosY, member.ActionOrder, null)),
        ];
        Refresh(player);
        return Result.Success;
    }

    /// <summary>Defenders only appear where the arena's stage string has its enemies: "1-x,y-…", joined by "#", before the "/".</summary>
    public (int X, int Y)[] GetDefenceCells() =>
    [
        .. (settings.Stages.Find(PvpDefine.MonsterPvpStageId)?.StageInfo ?? "").Split('/')[0].Split('#')
            .Where(piece => piece.StartsWith("1-", StringComparison.Ordinal))
            .Select(piece => piece.Split('-')[1].Split(',')).Select(cell => (int.Parse(cell[0]), int.Parse(cell[1]))),
    ];

    private Result Check(Player player, PartyType type, MonsterPvpPartyData[] members)
    {
        if (!Enum.IsDefined(type))
            return Result.DataPartyTypeError;
        if (members.Length is 0 or > PvpDefine.MaxMonsterPvpPartyCount)
            return Result.PartyCountError;
        if (members.DistinctBy(member => member.MonsterId).Count() != members.Length)
            return Result.MonsterReUse;
        foreach (var member in members)
        {
            if (!player.Monsters.TryGet(member.MonsterId, out var monster))
                return Result.MonsterDataNotExist;
            if (monster.GetSetting(settings) == null)
                return Result.XmlMonsterNotExist;
        }
        // A defence that doesn't appear on the board would cost its attackers a ticket for no fight.
        return type == PartyType.Def && GetDefenceCells() is { Length: > 0 } cells && members.Any(member => !cells.Contains((member.PosX, member.PosY)))
            ? Result.DataPartyTypeError
            : Result.Success;
    }
}

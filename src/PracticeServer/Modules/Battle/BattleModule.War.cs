/*
 * Runs a player's part in the guild war, from the ticket at the start to the honor and loot at the
 * end. StartWar checks stage, guild, tickets and heroes, takes a ticket and opens the battle;
 * ForgetUnfoughtWar and LeaveWar give it back while the first round has not begun. WinWar adds the
 * honor and then pays what the new totals have earned, with ShareClearReward passing the reward
 * for a fallen stage on to the other members. The fighter that war.Update returns holds the
 * tickets, the honor and the heroes and monsters already used.
 */
using GameCore.BattleGameCore;
using GameCore.GuildsGameCore;
using GameCore.ItemsGameCore;
using GameCore.MailsGameCore;
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using PracticeServer.Modules.Guilds;
using PracticeServer.Modules.Mails;
using PracticeServer.Players;

namespace PracticeServer.Modules.Battle;

// A battle of the guild war costs a ticket, also if the game is ended in it, but not before the party is placed. However it is decided, it is reported as won and earns honor for the damage done.
public partial class BattleModule
{
    private M2C_BattleStart StartWar(C2M_BattleStart request, Player player)
    {
        var fighter = war.Update(player);
        var guild = guilds.FindOwn(player);
        var reply = new M2C_BattleStart { uStageID = request.uStageID, battleType = request.battleType };
        // The first arm that fits decides, and later arms lean on earlier ones: a null stage is
        // gone before IsWarStage looks at it, and a missing guild before FindWarStage is called on
        // it. The arm for heroes refuses a player whose every hero has fought already. The general
        // checks come last.
        reply.Result = settings.Stages.Find(request.uStageID) switch
        {
            null => BattleStartResult.StageSettingError,
            var stage when !war.IsWarStage(stage) => BattleStartResult.AreaTypeError,
            _ when !war.IsOpen(player.Now) => BattleStartResult.GuildWarNotOpen,
            _ when guild == null => BattleStartResult.PlayerNotHaveGuild,
            var stage when stage.IsClearedBy(guild.FindWarStage(stage.Id)) => BattleStartResult.GuildWarStageIsClear,
            _ when fighter.Tickets == 0 => BattleStartResult.WarTicketNotEnough,
            _ when player.Heros.GetAll().All(hero => fighter.Heros.Contains(hero.Id)) => BattleStartResult.AtkCountNotEnough,
            _ => CheckStart(player, request.uStageID, request.battleType),
        };
        if (reply.Result != BattleStartResult.Success)
            return reply;
        fighter.Tickets--;
        // CheckStart can only succeed after the arm for a missing guild was passed, so the guild
        // is not null here.
        war.TellMembers(player, guild!);
        return Begin(reply, player, default);
    }

    /// <summary>Nobody comes back to a battle before its first round: the answer to its start may have been lost.</summary>
    private void ForgetUnfoughtWar(Player player)
    {
        if (player.Battle is not { IsOpen: true, Type: BattleType.GuildWar, HasBegun: false })
            return;
        player.Battle = null;
        war.ReturnTicket(player);
    }

    /// <summary>Who leaves before the first round has not fought, and gets the ticket back.</summary>
    private M2C_BattleFinish LeaveWar(C2M_BattleFinish request, RunningBattle battle, Player player)
    {
        // Both the report and the server's own battle must say that no round was fought. Finish
        // keeps the answer, so a repeated report does not return a second ticket.
        if (request.endTurn == 0 && !battle.HasBegun)
        {
            war.ReturnTicket(player);
            if (guilds.FindOwn(player) is { } guild)
                war.TellMembers(player, guild);
        }
        return Refuse(request, BattleFinishResult.Retreat);
    }

    /// <summary>
    /// Checks everything anew, because the war may have closed, the guild may be gone or the heroes
    /// may have been used since the start. A stage that others have cleared meanwhile still earns
    /// honor, but no clear reward.
    /// </summary>
    private M2C_BattleFinish WinWar(C2M_BattleFinish request, RunningBattle battle, Player player)
    {
        var fighter = war.Update(player);
        if (settings.Stages.Find(request.uStageID) is not { } stage)
            return Refuse(request, BattleFinishResult.StageSettingError);
        if (!war.IsOpen(player.Now))
            return Refuse(request, BattleFinishResult.GuildWarNotOpen);
        if (guilds.FindOwn(player) is not { } guild)
        {
            // Dismissed while fighting.
            war.ReturnTicket(player);
            return Refuse(request, BattleFinishResult.PlayerNotHaveGuild);
        }

        if (FindHeros(request, player) is not { } heros)
            return Refuse(request, BattleFinishResult.HeroIdError);
        if (FindMonsters(request, player) is not { } monsters)
            return Refuse(request, BattleFinishResult.MonsterIdError);
        if (heros.Any(hero => fighter.Heros.Contains(hero.Id)))
            return Refuse(request, BattleFinishResult.GuildWar_HeroIsUsed);
        if (monsters.Any(monster => fighter.Monsters.Contains(monster.Id)))
            return Refuse(request, BattleFinishResult.GuildWar_MonsterIsUsed);

        // Whoever took part is marked as used, so the two checks above turn them away in a later
        // battle. The lists may only grow after those checks, or the party would be refused for
        // its own entry.
        fighter.Heros = [.. fighter.Heros, .. heros.Select(hero => hero.Id)];
        fighter.Monsters = [.. fighter.Monsters, .. monsters.Select(monster => monster.Id)];
        var contents = StageContents.Read(stage, options.ResourceFolders);
        var claims = new BattleClaims(settings, contents, battle, request);
        // The old honor and the old state of the stage must be read before AddHonor, since the
        // rewards below depend on what this battle has changed.
        var (honor, before, wasCleared) = (claims.CountWarHonor(), fighter.Honor, stage.IsClearedBy(guild.FindWarStage(stage.Id)));
        war.AddHonor(guild, player.Id, stage.Id, (ulong)honor);
        // Honor rewards are those between the old total and the new one: going from 100 to 250
        // asks for the rows between these two.
        List<RewardItem> loot =
            [.. claims.ChestItems, .. settings.GetWarHonorRewards(before, fighter.Honor).SelectMany(row => row.ItemCnts).Select(item => new RewardItem(item.uItemID, (int)item.Num))];
        // At least one enemy must have fallen, even where the stage lists no births; without the
        // Math.Max, 0 >= 0 would pay.
        if (request.KAE && claims.Fallen.Length >= Math.Max(contents.Births.Length, 1))
            loot.AddRange(ToReward(stage.GuildWarAllKillReward));
        // Only the battle that tips the stage from open to cleared pays this reward.
        if (!wasCleared && stage.IsClearedBy(guild.FindWarStage(stage.Id)))
            loot.AddRange(ShareClearReward(stage, guild, player));
        Give(player, loot);
        // Whoever only looks in has won nothing.
        if (honor > 0)
            player.Note(QuestType.ClearStageMulit);
        NoteFighters(player, stage, claims, heros, monsters);
        war.TellMembers(player, guild);

        var reply = Conclude(request, BattleFinishResult.Win, player);
        // Honor is shown as an item, but goes into the record.
        reply.GetItemDatas = [new GetItemData { GetItems = honor > 0 ? [new(GuildDefine.GuildWarHonorItemId, honor), .. loot] : [.. loot] }];
        reply.GetNewMonsters = Capture(claims, player);
        reply.GuildMember = guilds.ViewSelf(guild, player);
        return reply;
    }

    /// <summary>The other members get theirs by mail.</summary>
    private RewardItem[] ShareClearReward(StageSetting stage, GuildData guild, Player winner)
    {
        if (ToReward(stage.GuildWarReward) is not [var reward])
            return [];
        foreach (var mate in guilds.GetPlayers(GuildBook.GetMembers(guild)).Where(mate => mate != winner && !Residents.IsResident(mate.AccountName)))
        {
            // The mail and its push are made inside the callback that Reach gets, as they change
            // another player than the one who sent the request.
            winner.Changes.Reach(mate, () =>
            {
                var mail = Mail.Create(mate, "A stage of the war is won", $"Your guild has taken {stage.Name}.", Rewards.Item(reward.ItemId, (uint)reward.Count));
                mate.Mails.Add(mail);
                winner.Changes.Pushes.Add((mate, new M2C_UpdateMail { Mails = [mail] }));
            });
        }
        return [reward];
    }

    /// <summary>
    /// Reads the item from the first column and the count from the second. Fewer than two columns
    /// give an empty array, which callers take as no reward; further columns are ignored.
    /// </summary>
    private static RewardItem[] ToReward(uint[] columns) => columns is [var item, var count, ..] ? [new(item, (int)count)] : [];
}

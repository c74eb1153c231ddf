using Assets.Modules.Characters;
using GameCore;
using GameCore.GuildsGameCore;
using GameCore.ShopGameCore;
using Vyr.Engine;

namespace Assets.Modules.Guilds;

/// <summary>The player's guilds, and the commands to the guild server. The server decides; windows follow the events.</summary>
[AutoInject]
public class GuildManager(GameSettingContext settings, Network network) : GuildManagerBase(settings), ILoginDataWaitable
{
    /// <summary>Comes once for each action, after it was applied.</summary>
    public Signal<GuildAction> RecvGuildAction { get; } = new();

    public Signal<M2C_EditGuildName> RecvEditGuildName { get; } = new();

    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<GuildData>? datas)
    {
        base.LoadData(datas);
        LoginDataReady = true;
    }

    public GuildData? GetSelfGuild() => GetAll(guild => guild.IsPlayerMember).FirstOrDefault();

    public void CalcGuildAction(IEnumerable<GuildAction>? actions)
    {
        foreach (var action in actions ?? [])
            CalcGuildAction(action);
    }

    public override void CalcGuildAction(GuildAction? action)
    {
        if (action == null)
            return;
        base.CalcGuildAction(action);
        RecvGuildAction.Raise(action);
    }

    public void SendGuildCmd(params GuildCmd[]? commands)
    {
        if (commands is { Length: > 0 })
            network.SendProtocol(new C2M_GuildCmd { GuildCmdS = commands });
    }

    /// <summary>The name is bought in the shop; the server knows the guild.</summary>
    public void SendEditGuildName(Guid guildId, string name) =>
        network.SendProtocol(new C2M_BuyShopProduct { ShopXid = (uint)ShopId.EditGuildName, BuyNum = 1, StringValue = name });

    public void Recv(M2C_EditGuildName protocol) => RecvEditGuildName.Raise(protocol);

    /// <summary>Whether the character leads the own guild and an applicant waits for an answer.</summary>
    public bool NeedShowScrectAreaWndAlert(Guid characterId)
    {
        var members = GetSelfGuild()?.GuildMembers ?? [];
        return Array.Find(members, member => member.CharacterId == characterId)?.memberType is MemberType.Leader or MemberType.ViceLeader
            && members.Any(member => member.memberType == MemberType.Joiner);
    }
}

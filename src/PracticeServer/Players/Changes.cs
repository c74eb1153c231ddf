/*
 * Gathers what one request changes and turns it into update messages. Player.BeginRequest makes a
 * new instance, which remembers the coins as they were; modules then add changed objects to the
 * sets or raise flags. ToMessages merges in what the purse took and yields a message for each kind
 * that has changes. Reach does the same for a second player and queues the resulting messages in
 * Pushes.
 */
using GameCore.BadgesGameCore;
using GameCore.CharactersGameCore;
using GameCore.CoinsGameCore;
using GameCore.FatigueGameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HeroFragsGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using GameCore.MailsGameCore;
using GameCore.MapGameCore;
using GameCore.MonstersGameCore;
using GameCore.PvpGameCore;
using GameCore.QuestsGameCore;
using GameCore.SkillFragsGameCore;

namespace PracticeServer.Players;

/// <summary>
/// What a request changed beside its reply. Replies have no room for most costs and gains, and windows redraw on the reply:
/// so all this is sent before it.
/// </summary>
public sealed class Changes(Player player)
{
    /// <summary>
    /// The state at the start of the request, against which GainedMoney and HasOtherCoins measure.
    /// It is taken on construction, so the instance has to exist before any coins move.
    /// </summary>
    private readonly CoinData _coinsBefore = new(player.Coins);

    /// <summary>
    /// Holds used up items too: a count of 0 tells ToMessages to report the item as deleted. Being
    /// a set, it sends an item once even if several steps note it.
    /// </summary>
    public HashSet<ItemData> Items { get; } = [];
    public HashSet<ItemLog> ItemLogs { get; } = [];
    public HashSet<HeroData> Heros { get; } = [];
    public HashSet<HeroEquipData> HeroEquips { get; } = [];
    public HashSet<HeroFragData> HeroFrags { get; } = [];
    public HashSet<SkillFragData> SkillFrags { get; } = [];
    public HashSet<BadgeData> Badges { get; } = [];
    public HashSet<MonsterData> Monsters { get; } = [];
    public HashSet<MonsterLogData> MonsterLogs { get; } = [];
    public HashSet<QuestData> Quests { get; } = [];
    public HashSet<StageData> Stages { get; } = [];
    public HashSet<MailData> Mails { get; } = [];

    /// <summary>Messages to other players, sent when the request has been answered.</summary>
    public List<(Player Receiver, ProtocolBase Message)> Pushes { get; } = [];

    /// <summary>Players who have to be saved too.</summary>
    public HashSet<Player> OtherPlayers { get; } = [];
    /// <summary>
    /// Flags instead of sets, since a player has one of each; the message carries its whole current
    /// state.
    /// </summary>
    public bool Character { get; set; }
    public bool Fatigue { get; set; }
    public bool Arena { get; set; }

    /// <summary>The answer brings what the client has to show and to confirm.</summary>
    public bool Unseen { get; set; }

    /// <summary>Negative when more was spent than gained.</summary>
    public int GainedMoney => player.Coins.Money - _coinsBefore.Money;

    /// <summary>Changes a player who may be another one: that one is saved with this request, and hears what has changed.</summary>
    public void Reach(Player other, Action change)
    {
        // The sender's request is already running. Beginning it again would throw away the changes
        // and deeds noted so far.
        if (other == player)
        {
            change();
            return;
        }
        // Has to come before the change: it gives the other player the sender's time, an empty set
        // of changes and a fresh coin snapshot. Taken afterwards, the snapshot would already hold
        // the new amounts and no coin message would follow.
        other.BeginRequest(player.Now);
        change();
        OtherPlayers.Add(other);
        // ToMessages is lazy, and AddRange runs it here. That matters when the same player is
        // reached twice in a request, as the second BeginRequest replaces other.Changes.
        Pushes.AddRange(other.Changes.ToMessages().Select(message => (other, message)));
    }

    /// <summary>
    /// An iterator: nothing is merged or compared until the caller enumerates it, so enumerate it
    /// after the last change. It needs a purse, which the player has only from the first
    /// BeginRequest on.
    /// </summary>
    public IEnumerable<ProtocolBase> ToMessages()
    {
        // Costs paid through the purse are noted there and not in these sets, so they are merged
        // before the sets are tested.
        Items.UnionWith(player.Purse.ChangedItems);
        HeroFrags.UnionWith(player.Purse.ChangedHeroFrags);
        SkillFrags.UnionWith(player.Purse.ChangedSkillFrags);
        // Compares end amounts, not movements: 100 spent and 100 gained in one request send
        // nothing.
        if (HasOtherCoins())
            yield return new M2C_UpdateCoin { CoinData = player.Coins };
        if (Items.Count > 0)
            yield return new M2C_UpdateItem { UpdateItems = [.. Items.Where(item => item.Count > 0)], DeleteItems = [.. Items.Where(item => item.Count == 0)] };
        if (ItemLogs.Count > 0)
            yield return new M2C_UpdateItemLog { UpdateItemsLog = [.. ItemLogs] };
        if (Heros.Count > 0)
            yield return new M2C_UpdateHero { Datas = [.. Heros] };
        if (HeroEquips.Count > 0)
            yield return new M2C_UpdateHeroEquip { datas = [.. HeroEquips] };
        if (HeroFrags.Count > 0)
            yield return new M2C_UpdateHeroFrag { datas = [.. HeroFrags] };
        if (SkillFrags.Count > 0)
            yield return new M2C_UpdateSkillFrag { datas = [.. SkillFrags] };
        if (Badges.Count > 0)
            yield return new M2C_UpdateBadge { UpdateBadges = [.. Badges] };
        if (Monsters.Count > 0)
            yield return new M2C_UpdateMonster { Datas = [.. Monsters] };
        if (MonsterLogs.Count > 0)
            yield return new M2C_UpdateMonsterLog { Datas = [.. MonsterLogs] };
        if (Stages.Count > 0)
            yield return new M2C_UpdateStage { datas = [.. Stages] };
        if (Quests.Count > 0)
            yield return new M2C_UpdateQuest { UpdateQuests = [.. Quests] };
        if (Mails.Count > 0)
            yield return new M2C_UpdateMail { Mails = [.. Mails] };
        if (Fatigue)
            yield return new M2C_UpdateFatigue { Fatigue = player.Fatigue.Data };
        if (Arena)
            yield return new M2C_UpdateMonsterPvp { UpdatePvpPlayerData = player.Pvp };
        if (Character)
            yield return new M2C_UpdateCharacter { CharacterData = player.Character };
    }

    private bool HasOtherCoins() => Amounts(_coinsBefore) != Amounts(player.Coins);

    /// <summary>
    /// Tuples compare value by value. A kind of coin that is missing here could change without the
    /// client being told.
    /// </summary>
    private static (int, int, int, int, int, int, int, int) Amounts(CoinData coins) =>
        (coins.Money, coins.Point, coins.FreePoint, coins.TotalPoint, coins.TotalFreePoint, coins.PvpCoin, coins.GuildCoin, coins.SoulCoin);
}

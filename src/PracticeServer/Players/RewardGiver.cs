/*
 * Turns a list of rewards into changes of a player's saved state. A caller asks FindRoom first,
 * since Give checks no limit itself; Give then sends heroes and monsters to their own methods and
 * everything else to GiveItem, which decides by the item's number and function what is really
 * meant. Each branch changes the player's collections and also notes the result in player.Changes.
 * Unknown heroes and monsters are passed over without an error, while unknown items are kept like
 * ordinary ones.
 */
using GameCore.BadgesGameCore;
using GameCore.CharactersGameCore;
using GameCore.CoinsGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using GameCore.QuestsGameCore;
using Norv.Utilities;

namespace PracticeServer.Players;

/// <summary>Puts rewards where they belong and notes them for the client. Some items stand for a currency, stamina, experience, a badge or fragments.</summary>
public sealed class RewardGiver(GameSettingContext settings, RandomSource random)
{
    private const int DefaultMaxMonsterCount = 200;

    /// <summary>
    /// A missing setting, or one of zero or less, falls back to the default, so that bad data don't
    /// forbid all monsters.
    /// </summary>
    private int MaxMonsterCount => settings.TryGetSysVal(SysValSetting.ID.MaxMonsterCount, out int count) && count > 0 ? count : DefaultMaxMonsterCount;

    /// <summary>Badges and monsters are limited. Whoever gives something asks first, so that nothing is lost.</summary>
    public Room FindRoom(Player player, params IEnumerable<GetItemBoxData> rewards)
    {
        // Amounts are uint, so several together could overflow an int; hence the long sums.
        long badges = 0, monsters = 0;
        foreach (var reward in rewards)
        {
            if (reward.Type == GetItemBoxData.GetItemDataType.Monster)
                monsters += reward.Amount;
            else if (reward.Type == GetItemBoxData.GetItemDataType.Item && settings.Items.Find(reward.SettingId)?.ItemFunction == ItemFunction.Badge)
                badges += reward.Amount;
        }
        // More than the maximum can't fit anyway, so the number is cut to one above it, which
        // keeps the cast to int from overflowing. With a maximum of 100, a reward of 5,000 badges
        // is asked about as 101.
        if (badges > 0 && player.Badges.BadgeIsFull((int)Math.Min(badges, player.Badges.MaxBadgeCount + 1)))
            return Room.TooManyBadges;
        // Exactly full is still enough: with a limit of 200, 198 monsters and 2 more pass, but 3
        // more don't. Without a monster among the rewards the limit doesn't matter, even to a
        // player who is above it. If both kinds lack room, the badges are reported.
        return monsters > 0 && player.Monsters.GetAll().Count() + monsters > MaxMonsterCount ? Room.TooManyMonsters : Room.Enough;
    }

    /// <summary>Whether the game data still have the hero or the badge. Anything else is kept by its number alone.</summary>
    public bool CanGive(GetItemBoxData reward) => reward.Type == GetItemBoxData.GetItemDataType.Hero
        ? settings.Heros.Find(reward.SettingId) != null
        : settings.Items.Find(reward.SettingId) is not { ItemFunction: ItemFunction.Badge } item || settings.Badges.Find(item.FuncValue1) != null;

    /// <summary>
    /// Writes IsNew into the caller's reward objects. The |= keeps it true once one copy was new:
    /// of three copies of a hero the player lacks, the first sets it, and the other two become
    /// fragments without clearing it. Items leave IsNew as it was.
    /// </summary>
    public void Give(Player player, params IEnumerable<GetItemBoxData> rewards)
    {
        foreach (var reward in rewards)
        {
            switch (reward.Type)
            {
                case GetItemBoxData.GetItemDataType.Hero:
                    for (var i = 0; i < reward.Amount; i++)
                        reward.IsNew |= GiveHero(player, reward.SettingId);
                    break;
                case GetItemBoxData.GetItemDataType.Monster:
                    for (var i = 0; i < reward.Amount; i++)
                        reward.IsNew |= GiveMonster(player, reward.SettingId);
                    break;
                default:
                    GiveItem(player, reward.SettingId, reward.Amount);
                    break;
            }
        }
    }

    /// <summary>A hero that the player has already comes as fragments.</summary>
    /// <returns>Whether the hero is new.</returns>
    public bool GiveHero(Player player, uint settingId)
    {
        if (settings.Heros.Find(settingId) is not { } setting)
            return false;
        // Keeps to one hero for each setting id. The number of fragments depends on the rarity in
        // the game data.
        if (player.Heros.GetAll().Any(hero => hero.SettingId == settingId))
        {
            GiveHeroFrag(player, settingId, settings.GetHeroTransToFrag(setting.Rare));
            return false;
        }
        var hero = HeroGrowth.Create(player.Id, settingId, player.Now, setting.Rare);
        player.Heros.UpdateHero(hero);
        player.Changes.Heros.Add(hero);
        return true;
    }

    /// <returns>Whether the kind is new.</returns>
    public bool GiveMonster(Player player, uint settingId, int level = 1)
    {
        if (settings.Monsters.Find(settingId) is not { } setting)
            return false;
        // Has to be read before Register notes the kind below. It goes by the log and not by the
        // monsters owned now, so a kind that is in the log isn't new even if the player has none
        // left.
        var isNew = !player.MonsterLogs.TryGet(settingId, out _);
        var monster = MonsterCreation.Create(player.Id, setting, level, settings, random, player.Now);
        player.Monsters.UpdateMonster([monster]);
        player.Changes.Monsters.Add(monster);
        player.Changes.MonsterLogs.Add(player.MonsterLogs.Register(monster));
        return isNew;
    }

    public void GiveExp(Player player, long exp)
    {
        var character = player.Character;
        if (exp <= 0)
            return;
        // CheckCharLevel changes level and experience in place, so the old level is kept to tell
        // whether LevelUpTime has to move.
        var level = character.Level;
        settings.CheckCharLevel(ref character.Level, ref character.Exp, settings.GetHighestLevel(), exp);
        if (character.Level > level)
            character.LevelUpTime = player.Now;
        player.Changes.Character = true;
    }

    /// <summary>
    /// The order of the checks matters: currencies, experience and stamina are settled by their
    /// number and return before the item's function is looked at.
    /// </summary>
    private void GiveItem(Player player, uint settingId, uint count)
    {
        // Noted before any branch returns, so quests count currencies and stamina too. The cut to
        // int.MaxValue keeps a large uint from turning negative in the cast.
        player.Note(QuestType.RewardItemQuantity, (int)Math.Min(count, int.MaxValue), settingId);
        if (player.Coins.TryCredit(settingId, count))
            return;
        if (settingId == Rewards.ExpItemId)
        {
            GiveExp(player, count);
            return;
        }
        if (settingId == Rewards.StaminaItemId)
        {
            player.Fatigue.RecoverAP(player.Now, (int)Math.Min(count, int.MaxValue));
            player.Changes.Fatigue = true;
            return;
        }
        var item = settings.Items.Find(settingId);
        // FuncValue1 says what the item stands for: a badge, a hero or a skill group, depending on
        // the function. An item that the game data lack gives null here and ends in the default
        // branch.
        switch (item?.ItemFunction)
        {
            case ItemFunction.Badge:
                for (var i = 0; i < count; i++)
                    GiveBadge(player, item.FuncValue1);
                break;
            case ItemFunction.CharacterFrag:
                GiveHeroFrag(player, item.FuncValue1, count);
                break;
            case ItemFunction.SkillFrag:
                GiveSkillFrag(player, item.FuncValue1, count);
                break;
            default:
                player.Changes.Items.UnionWith(player.Items.Put(player.Id, settingId, count, player.Now));
                // Only what is kept as an item reaches this count; badges, fragments and
                // currencies have left by another branch.
                CountItem(player, settingId, count);
                break;
        }
    }

    private void GiveBadge(Player player, uint settingId)
    {
        // Without a badge from BadgeRules nothing is stored or noted for the client.
        if (BadgeRules.Create(player.Id, settingId, settings, random, player.Now) is not { } badge)
            return;
        player.Badges.UpdateBadge(badge);
        player.Changes.Badges.Add(badge);
    }

    private static void GiveHeroFrag(Player player, uint heroId, uint count)
    {
        // A first entry starts at 0, so the addition below serves old and new alike: 0 + 40 gives
        // 40, and 40 more give 80.
        if (!player.HeroFrags.TryGet(heroId, out var frag))
            player.HeroFrags.UpdateHeroFrag(frag = new(player.Id, heroId, 0, player.Now, player.Now));
        frag.Count += count;
        frag.UpdateTime = player.Now;
        player.Changes.HeroFrags.Add(frag);
    }

    private static void GiveSkillFrag(Player player, uint skillGroupId, uint count)
    {
        if (!player.SkillFrags.TryGet(skillGroupId, out var frag))
            player.SkillFrags.UpdateSkillFrag(frag = new(player.Id, skillGroupId, 0));
        frag.Count += count;
        player.Changes.SkillFrags.Add(frag);
    }

    private static void CountItem(Player player, uint settingId, uint count)
    {
        // Adds up what was received; nothing here lowers it when items are spent.
        if (player.ItemLogs.GetItemLog(settingId) is not { } log)
            player.ItemLogs.UpdateItemLog(log = new ItemLog(player.Id, settingId, 0));
        log.Count += count;
        player.Changes.ItemLogs.Add(log);
    }
}

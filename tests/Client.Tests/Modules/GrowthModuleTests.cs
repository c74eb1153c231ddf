/*
 * Checks that replies about growth reach the right managers, in the right order, and that
 * pointless requests stay at the client. Reflection supplies one case for each reply type, which
 * guards against handlers that are missing or fail on empty messages. The Flows cases go deeper:
 * each subscribes to a manager's event, receives a reply, and reads the stores from inside the
 * event callback. What the callback saw is kept in a captured flag and returned as a function,
 * which the theory calls after the reply has been processed. Every test has its own ClientModules,
 * so no case sees the records of another.
 */
using Assets.Modules.Badges;
using Assets.Modules.Characters;
using Assets.Modules.Coins;
using Assets.Modules.HeroEquips;
using Assets.Modules.HeroFrags;
using Assets.Modules.Heros;
using Assets.Modules.Items;
using Assets.Modules.Monsters;
using Assets.Modules.SkillFrags;
using GameCore.BadgesGameCore;
using GameCore.CoinsGameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HeroFragsGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using GameCore.SkillFragsGameCore;
using Norv.Network.Protocols;

namespace Client.Tests.Modules;

/// <summary>Heroes, equipment, fragments, badges and monsters, from a request to the stores that windows read.</summary>
public sealed class GrowthModuleTests : IDisposable
{
    /// <summary>
    /// One id serves for heroes, equipment, badges, monsters and items alike; the records do not
    /// clash because each kind has its own store.
    /// </summary>
    private static readonly Guid Id = Guid.NewGuid();

    private readonly ClientModules client = new();

    /// <summary>
    /// The or parts belong to the namespace pattern, so the name prefix is required in all six
    /// namespaces. A reply type added to one of them becomes a test case by itself, and needs a
    /// parameterless constructor for the test to create it.
    /// </summary>
    public static TheoryData<Type> Replies => new(typeof(HeroData).Assembly.GetTypes().Where(type =>
        type.Name.StartsWith("M2C_") && type.Namespace is "GameCore.HerosGameCore" or "GameCore.HeroEquipsGameCore" or "GameCore.HeroFragsGameCore"
            or "GameCore.SkillFragsGameCore" or "GameCore.BadgesGameCore" or "GameCore.MonstersGameCore"));

    /// <summary>
    /// There is no assertion because the test passes when Receive does not throw. Each message is
    /// created with its records unset, so handlers must cope with missing data.
    /// </summary>
    [Theory]
    [MemberData(nameof(Replies))]
    public void EveryMessageIsHandledEvenWithoutRecords(Type message) =>
        client.Receive((ProtocolBase)Activator.CreateInstance(message)!);

    [Fact]
    public void TheLoginWaitsForEachOfTheModules()
    {
        var waitables = client.GetAll<ILoginDataWaitable>()
            .Where(waitable => waitable is Assets.Modules.Heros.LoginDataWaitable or Assets.Modules.HeroEquips.LoginDataWaitable
                or Assets.Modules.HeroFrags.LoginDataWaitable or Assets.Modules.SkillFrags.LoginDataWaitable
                or Assets.Modules.Badges.LoginDataWaitable or Assets.Modules.Monsters.LoginDataWaitable).ToArray();
        // The count comes first because the check after it would also pass on an empty array,
        // hiding a module that was never registered.
        Assert.Equal(6, waitables.Length);
        Assert.DoesNotContain(waitables, waitable => waitable.LoginDataReady);
        client.Receive(new M2C_LoadHero());
        client.Receive(new M2C_LoadHeroEquip());
        client.Receive(new M2C_LoadHeroFrag());
        client.Receive(new M2C_LoadSkillFrag());
        client.Receive(new M2C_LoadBadge());
        client.Receive(new M2C_LoadMonster());
        Assert.All(waitables, waitable => Assert.True(waitable.LoginDataReady));
    }

    [Fact]
    public void RequestsThatNameNothingAreNotSent()
    {
        // An empty hero id, an empty list and a count of zero each leave nothing to ask for, so
        // the network must stay untouched.
        client.Get<HeroManager>().SendExceedHero(Guid.Empty);
        client.Get<HeroManager>().SendStrengthenHero(Id, []);
        client.Get<HeroFragManager>().SendHeroFragToSoul([]);
        client.Get<MonsterManager>().SendStrengthenMonster(Id, 4, 0);
        Assert.Empty(client.Network.Sent);
        // The same call with a count of 2 is sent, with item and count packed as one ItemCnts
        // entry. This shows that the zero alone held the earlier call back.
        client.Get<MonsterManager>().SendStrengthenMonster(Id, 4, 2);
        var sent = Assert.IsType<C2M_StrengthenMonster>(Assert.Single(client.Network.Sent));
        Assert.Equal((Id, 4u, 2u), (sent.MonsterID, sent.ItemCnts![0].uItemID, sent.ItemCnts[0].Num));
    }

    /// <summary>Each reply's event must find the stores of every module that the reply touches up to date.</summary>
    public static TheoryData<string, Func<GrowthModuleTests, Func<bool>>> Flows => new()
    {
        { "star-up", test =>
            {
                // The flag is computed inside the callback. Had the event been raised before the
                // hero was stored, Single would fail or the star would not be 2, even if the store
                // were right afterwards.
                var ready = false;
                test.client.Get<HeroManager>().recvExceedHero.Add(_ => ready = test.client.Get<HeroManager>().GetAll().Single().Star == 2);
                test.client.Receive(new M2C_ExceedHero { UpdateHero = new HeroData { Id = Id, Star = 2 } });
                return () => ready;
            }
        },
        { "equipment", test =>
            {
                // One reply updates two modules, so the callback looks up the hero and the
                // equipment, both under the same id.
                var ready = false;
                test.client.Get<HeroEquipManager>().RecvUnlockHeroEquip.Add(_ =>
                    ready = test.client.Get<HeroManager>().TryGet(Id, out var _) && test.client.Get<HeroEquipManager>().TryGet(Id, out var _));
                test.client.Receive(new M2C_UnlockHeroEquip { UpdateHero = new HeroData { Id = Id }, UpdateEquipData = new HeroEquipData { Id = Id } });
                return () => ready;
            }
        },
        { "fragments for soul coins", test =>
            {
                // The coins belong to another module than the fragments, yet both must be in place
                // when the fragment event is raised.
                var ready = false;
                test.client.Get<HeroFragManager>().RecvFragToSoul.Add(_ =>
                    ready = test.client.Get<CoinManager>().SoulCoin == 9 && test.client.Get<HeroFragManager>().GetAll().Single().Count == 1);
                test.client.Receive(new M2C_FragToSoul { CoinData = new CoinData { SoulCoin = 9 }, datas = [new HeroFragData { HeroId = 1, Count = 1 }] });
                return () => ready;
            }
        },
        { "badge sale", test =>
            {
                var ready = false;
                var badge = new BadgeData { Id = Id };
                test.client.Receive(new M2C_LoadBadge { BadgeDatas = [badge] });
                test.client.Get<BadgeManager>().AfterSellBadgeSucceed.Add(_ => ready = test.client.Get<CoinManager>().Money == 5 && !test.client.Get<BadgeManager>().GetAll().Any());
                // The refused sale names the badge too, and must leave it in the store. The
                // accepted one then pays and removes it before the event, which the callback
                // checks by finding 5 money and no badges.
                test.client.Receive(new M2C_SellBadge { result = M2C_SellBadge.Result.NoBadge, DelateBadge = badge });
                Assert.Single(test.client.Get<BadgeManager>().GetAll());
                test.client.Receive(new M2C_SellBadge { CoinData = new CoinData { Money = 5 }, DelateBadge = badge });
                return () => ready;
            }
        },
        { "forgotten skill", test =>
            {
                var ready = false;
                // The reply comes from the monster module but refunds fragments, so the skill
                // fragment store must already hold the 7 when the monster event is raised.
                test.client.Get<MonsterManager>().recvMonsterForgetSkill.Add(_ => ready = test.client.Get<SkillFragManager>().GetAll().Single().Count == 7);
                test.client.Receive(new M2C_MonsterForgetSkill { UpdateSkillFragData = new SkillFragData(Id, 201, 7) });
                return () => ready;
            }
        },
        { "gene", test =>
            {
                // A gene upgrade changes coins and items, and no monster record is sent; the two
                // foreign stores are what the callback reads.
                var ready = false;
                test.client.Get<MonsterManager>().recvStrengthenGene.Add(_ =>
                    ready = test.client.Get<CoinManager>().Money == 5 && test.client.Get<ItemManager>().GetAll().Single().Count == 3);
                test.client.Receive(new M2C_StrengthenGene { UpdateCoinData = new CoinData { Money = 5 }, UpdateItems = [new ItemData { Id = Id, Count = 3 }] });
                return () => ready;
            }
        },
        { "fusion", test =>
            {
                var ready = false;
                // The result asks for a skill choice, yet the fusion is applied all the same. Of
                // three monsters involved, the two materials go and only the new one remains, and
                // its log entry 4 is stored before the event.
                MonsterData[] materials = [new() { Id = Guid.NewGuid() }, new() { Id = Guid.NewGuid() }];
                test.client.Receive(new M2C_LoadMonster { Datas = materials, FusionLogDatas = [new FusionLogData(Id, 1, 2, "3")] });
                test.client.Get<MonsterManager>().recvMonsterFusion.Add(_ =>
                    ready = test.client.Get<MonsterManager>().GetAll().Single().Id == Id && test.client.Get<MonsterLogManager>().TryGet(4, out var _));
                test.client.Receive(new M2C_MonsterFusion
                {
                    result = M2C_MonsterFusion.Result.NeedSelectSkill,
                    UpdateMonster = new MonsterData { Id = Id },
                    DeleteMonsters = materials,
                    UpdateMonsterLogData = new MonsterLogData { SettingId = 4 },
                    UpdateFusionLog = new FusionLogData(Id, 1, 2, "3/4"),
                });
                // The fusion log is read after Receive, not in the callback, so only its final
                // state is checked: the new log replaces the loaded one instead of standing beside
                // it.
                return () => ready && test.client.Get<FusionLogManager>().FusionLogs.Single().Log == "3/4";
            }
        },
    };

    /// <summary>
    /// The rows hold delegates, so they are enumerated only at run time. The first call of run
    /// plays the flow on this instance's client, the second reads the flag, and the name serves as
    /// the failure message.
    /// </summary>
    [Theory]
    [MemberData(nameof(Flows), DisableDiscoveryEnumeration = true)]
    public void ARepliesEventFindsTheStoresUpToDate(string reply, Func<GrowthModuleTests, Func<bool>> run) => Assert.True(run(this)(), reply);

    public void Dispose() => client.Dispose();
}

/*
 * Handles the gene requests of a player: Strengthen opens a slot or raises its gene, Draw rolls
 * extra values for a gene at its top level, and Confirm puts rolled values into force. Strengthen
 * and Draw run all their checks first, then pay through the purse, then change the monster and
 * report the changed items and coins. Quote and QuoteDraw supply the prices for these. A second
 * Draw leaves inactive values in the gene, which stay there until Confirm promotes them or another
 * Draw discards them.
 */
using GameCore.ItemsGameCore;
using Norv.Utilities;

namespace GameCore.MonstersGameCore;

/// <summary>Opening, strengthening and redrawing genes, as the server does them on request. A refusal changes nothing.</summary>
public static class MonsterGenes
{
    /// <summary>
    /// The most values one draw gives; an item offering only two different abilities gives two.
    /// </summary>
    private const int MaxSubValues = 3;

    /// <summary>What the gene's next level costs; opening a slot, which has no gene yet, leads to the first.</summary>
    public static Price? Quote(MonsterGeneData? gene, GameSettingContext settings) => settings.Exps.Find((uint)((gene?.Level ?? 0) + 1)) switch
    {
        { GeneLvUpItemCost: [var itemId, var count, ..] } row => new Price(row.GeneLvUpMoneyCost, itemId, count),
        { } row => new Price(row.GeneLvUpMoneyCost),
        null => null,
    };

    /// <summary>What redrawing costs depends on the slot.</summary>
    /// <param name="itemId">The item to draw with; 0 while none is chosen.</param>
    public static Price? QuoteDraw(byte slot, uint itemId, GameSettingContext settings) =>
        settings.Exps.Find(slot) is { } row ? new Price(row.MonsterGeneDrawMoneyCost, itemId, itemId == 0 ? 0u : 1) : null;

    /// <summary>The gene type of a slot; none for an ability that has no type of its own.</summary>
    public static MonsterGeneData.GeneType? GetGeneType(MonsterGeneSetting.GeneAbleType able, DamageType dmgType) => able switch
    {
        MonsterGeneSetting.GeneAbleType.Hp or MonsterGeneSetting.GeneAbleType.HpPercent => MonsterGeneData.GeneType.HP,
        MonsterGeneSetting.GeneAbleType.Atk or MonsterGeneSetting.GeneAbleType.AtkPercent =>
            dmgType == DamageType.Physic ? MonsterGeneData.GeneType.Atk : MonsterGeneData.GeneType.MAtk,
        MonsterGeneSetting.GeneAbleType.PDef or MonsterGeneSetting.GeneAbleType.PDefPercent => MonsterGeneData.GeneType.Def,
        MonsterGeneSetting.GeneAbleType.MDef or MonsterGeneSetting.GeneAbleType.MDefPercent => MonsterGeneData.GeneType.MDef,
        _ => null,
    };

    /// <param name="isOpen">Whether the player fulfils the condition of the slot with the given index.</param>
    public static M2C_StrengthenGene Strengthen(
        C2M_StrengthenGene request, MonsterManagerBase monsters, Func<MonsterData, MonsterGeneSetting.OpenCondition, int, bool> isOpen,
        GameSettingContext settings, Purse purse)
    {
        // One reply object is filled in along the way, so even a refusal names the gene type and
        // slot that were asked for.
        var reply = new M2C_StrengthenGene { GeneType = request.GeneType, Slot = request.Slot };
        if (!monsters.TryGet(request.MonsterId, out var monster))
            return Refuse(M2C_StrengthenGene.Result.NoMonster);
        if (monster.GetSetting(settings) is not { } setting)
            return Refuse(M2C_StrengthenGene.Result.NoMonsterData);
        // Slots count from 1. This has to come before the index is computed, as slot 0 would give
        // -1 and fail on AbleObjs.
        if (request.Slot is < 1 or > (byte)MonsterDefine.MaxGeneSlot)
            return Refuse(M2C_StrengthenGene.Result.SlotError);
        if (settings.MonsterGenes.Find(monster.Gene) is not { } geneSetting)
            return Refuse(M2C_StrengthenGene.Result.XmlGeneNotFind);
        var index = request.Slot - 1;
        // The slot's ability decides the type, with attack split by the monster's damage type. An
        // ability without a type of its own, such as Crit, takes the type from the request.
        var type = GetGeneType(geneSetting.AbleObjs[index].AbleType, setting.DmgType) ?? (MonsterGeneData.GeneType)request.GeneType;
        // The first test catches a request that contradicts the setting. The second matters when
        // the type came from the request itself: a byte of 9 equals itself but is no GeneType.
        if ((byte)type != request.GeneType || !Enum.IsDefined(type))
            return Refuse(M2C_StrengthenGene.Result.GeneTypeError);
        // Null means the slot is still locked. The level test below is then false, so a locked
        // slot goes on to the opening checks.
        var gene = monster.FindGene(request.GeneType, request.Slot);
        if (gene?.Level >= MonsterDefine.MaxGeneLevel)
            return Refuse(M2C_StrengthenGene.Result.GeneLvMax);
        // The condition is asked again at each level, not just on opening. A slot without a
        // condition passes.
        if (geneSetting.OpenConditions.ElementAtOrDefault(index) is { } condition && !isOpen(monster, condition, index))
            return Refuse(M2C_StrengthenGene.Result.OpenConditionNotAchieve);
        // A locked slot is priced by the row for level 1, a gene at level 3 by the row for level
        // 4. No such row means no price, and the request is refused rather than served free.
        if (Quote(gene, settings) is not { } price)
            return Refuse(M2C_StrengthenGene.Result.CostDataError);
        if (!purse.HasMaterial(price))
            return Refuse(M2C_StrengthenGene.Result.ItemNotEnough);
        if (!purse.HasMoney(price.Money))
            return Refuse(M2C_StrengthenGene.Result.MoneyNotEnough);

        // The last refusal lies above, so from here on payment and change go together. The changed
        // items are read from the purse after this.
        purse.Pay(price);
        // Tells the client whether this request opened the slot or raised an existing gene.
        reply.OrgIsLock = gene == null;
        // A new gene starts at level 1, the level that was just paid for.
        if (gene == null)
            monster.UpdateGeneData([new MonsterGeneData(Guid.NewGuid(), monster.Id, type, request.Slot, 1, 0)]);
        else
            gene.Level++;
        monster.UpdateTime = purse.Now;
        reply.UpdateMonster = monster;
        (reply.UpdateItems, reply.DeleteItems) = purse.SplitChangedItems();
        reply.UpdateCoinData = purse.Coins;
        return Refuse(M2C_StrengthenGene.Result.Success);

        M2C_StrengthenGene Refuse(M2C_StrengthenGene.Result result)
        {
            reply.result = result;
            return reply;
        }
    }

    /// <summary>
    /// Draws extra values for a gene at its top level from what the item offers. The first draw counts at once; later ones wait
    /// beside the old values for the player's choice.
    /// </summary>
    public static M2C_DrawMonsterGene Draw(
        C2M_DrawMonsterGene request, MonsterManagerBase monsters, GameSettingContext settings, RandomSource random, Purse purse)
    {
        var reply = new M2C_DrawMonsterGene { GeneType = request.GeneType, Slot = request.Slot, UseItem = request.UseItem };
        if (settings.Items.Find(request.UseItem) is not { } item)
            return End(M2C_DrawMonsterGene.Result.DrawItemNotFind);
        // Any other kind of item may exist and be owned but must not be used up here.
        if (item.ItemFunction != ItemFunction.DrawGene)
            return End(M2C_DrawMonsterGene.Result.DrawItemDataError);
        if (!monsters.TryGet(request.MonsterId, out var monster))
            return End(M2C_DrawMonsterGene.Result.NoMonster);
        // The pattern refuses both a locked slot and a gene below the top level.
        if (monster.FindGene(request.GeneType, request.Slot) is not { Level: >= MonsterDefine.MaxGeneLevel } gene)
            return End(M2C_DrawMonsterGene.Result.PreGeneNotOpen);
        // The abilities of all the item's entries form one pool. An empty pool is refused here,
        // before the item is paid for.
        var offers = item.AbleObjs.SelectMany(ables => ables.AllAbles).ToArray();
        if (offers.Length == 0)
            return End(M2C_DrawMonsterGene.Result.NotFindAnyGeneCanDraw);
        // The money depends on the slot, and one piece of the item goes with it.
        if (QuoteDraw(request.Slot, item.Id, settings) is not { } price)
            return End(M2C_DrawMonsterGene.Result.CostDataError);
        if (!purse.HasMaterial(price))
            return End(M2C_DrawMonsterGene.Result.ItemNotEnough);
        if (!purse.HasMoney(price.Money))
            return End(M2C_DrawMonsterGene.Result.MoneyNotEnough);

        purse.Pay(price);
        // Must be read before the new values are stored, as the gene is never without values after
        // that.
        reply.IsFirst = gene.SubValueDatas.Length == 0;
        var state = reply.IsFirst ? GeneSubValueData.State.Active : GeneSubValueData.State.Inactive;
        // Clears what an earlier draw left unconfirmed. The update only replaces equal abilities,
        // so without this a waiting Hp value would survive a new draw of Atk and be confirmed
        // along with it.
        gene.DeleteSubValueData(gene.InactivationSubValues);
        // Shuffles the pool, keeps the first offer of each ability and takes up to MaxSubValues.
        // Offers of Hp, Hp, Atk and PhysicalDef give three values, and chance decides which Hp
        // offer counts. Each is then rolled within its own range.
        gene.UpdateSubValueData(offers.OrderBy(_ => random.Next()).DistinctBy(offer => offer.Able).Take(MaxSubValues)
            .Select(offer => new GeneSubValueData(gene.Id, ToGeneAble(offer.Able), Roll(offer.Values, random), state)
            {
                CreateTime = purse.Now,
                UpdateTime = purse.Now,
            }).ToArray());
        monster.UpdateTime = purse.Now;
        reply.UpdateMonster = monster;
        (reply.UpdateItems, reply.DeleteItems) = purse.SplitChangedItems();
        reply.UpdateCoinData = purse.Coins;
        return End(M2C_DrawMonsterGene.Result.Success);

        M2C_DrawMonsterGene End(M2C_DrawMonsterGene.Result result)
        {
            reply.result = result;
            return reply;
        }
    }

    /// <summary>Puts the waiting values in place of the old ones.</summary>
    public static M2C_ConfirmChangeGene Confirm(C2M_ConfirmChangeGene request, MonsterManagerBase monsters, DateTime now)
    {
        if (!monsters.TryGet(request.MonsterId, out var monster))
            return new M2C_ConfirmChangeGene { result = M2C_ConfirmChangeGene.Result.NoMonster };
        if (monster.FindGene(request.GeneType, request.Slot) is not { } gene)
            return new M2C_ConfirmChangeGene { result = M2C_ConfirmChangeGene.Result.NotFindSlotMatchGene };
        // Nothing is waiting after a first draw, whose values are already active, or after an
        // earlier confirmation.
        if (gene.InactivationSubValues is not { Length: > 0 } drawn)
            return new M2C_ConfirmChangeGene { result = M2C_ConfirmChangeGene.Result.DbGeneDataNotExist };

        // Assigning only the promoted copies drops the former active values, even those whose
        // ability was not drawn again, and leaves nothing waiting.
        gene.SubValueDatas = [.. drawn.Select(subValue => new GeneSubValueData(subValue)
        {
            state = (byte)GeneSubValueData.State.Active,
            UpdateTime = now,
        })];
        monster.UpdateTime = now;
        return new M2C_ConfirmChangeGene { result = M2C_ConfirmChangeGene.Result.Success, UpdateMonster = monster };
    }

    /// <summary>None while the slot is locked.</summary>
    public static MonsterGeneData? FindGene(this MonsterData monster, byte geneType, byte slot) =>
        monster.GeneDatas.FirstOrDefault(gene => gene?.geneType == geneType && gene.Slot == slot);

    /// <summary>
    /// Abilities other than the three named, MagicDef among them, count as MDef.
    /// </summary>
    private static MonsterGeneSetting.GeneAbleType ToGeneAble(AbleObj.Able able) => able switch
    {
        AbleObj.Able.Hp => MonsterGeneSetting.GeneAbleType.Hp,
        AbleObj.Able.Atk => MonsterGeneSetting.GeneAbleType.Atk,
        AbleObj.Able.PhysicalDef => MonsterGeneSetting.GeneAbleType.PDef,
        _ => MonsterGeneSetting.GeneAbleType.MDef,
    };

    /// <summary>Two values are a range. Players see whole numbers.</summary>
    private static float Roll(float[] values, RandomSource random) =>
        MathF.Round(values.Length > 1 ? Probability.GetRandomFloat(random, values[0], values[1]) : values[0]);
}

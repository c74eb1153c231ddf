/*
 * Sums up what a monster's genes give, in flat amounts and in shares. AddGenes pairs the slots of
 * the gene's row with those of the monster's record and hands each value to AddGeneValue, which
 * adds it to the field for its type. CalcPower and CalcMonster read these fields, so AddGenes has
 * to run before both. The fields only ever grow here, so a second run on the same unit would count
 * every gene twice.
 */
using GameCore;
using GameCore.MonstersGameCore;
using Vyr.Engine;

namespace Assets.Modules.Battle;

public partial class BHero
{
    private const uint DefaultGene = 101;

    private float m_GeneHPMax;
    private float m_GeneAtk;
    private float m_GenePower;
    private float m_GenePhysicalDef;
    private float m_GeneMagicDef;
    private float m_GeneCrit;
    /// <summary>
    /// Shares are fractions that are added to 1 before multiplying, so 0.1 means a tenth more.
    /// </summary>
    private float m_GeneHpPercent;
    private float m_GeneAtkPercent;
    private float m_GenePowerPercent;
    private float m_GenePhysicalDefPercent;
    private float m_GeneMagicDefPercent;
    private int m_GeneAddRapLimit;

    public MonsterGeneSetting? monsterGene { get; set; }

    private void AddGenes(GameSettingContext settings)
    {
        if (dataType != DataType.Monster || dbMonster == null)
            return;
        monsterGene = settings.MonsterGenes.Find(dbMonster.Gene);
        if (monsterGene == null)
        {
            EngineLog.Error($"Gene Not Find, Set GeneID 101.  dbMonster.Gene = {dbMonster.Gene}");
            monsterGene = settings.MonsterGenes.Find(DefaultGene);
        }
        // Ends here too when even the default gene has no row. Genes of another type add nothing
        // to the numbers.
        if (monsterGene is not { geneType: MonsterGeneSetting.GeneType.LvUp } gene)
            return;
        // The index starts at 0 but the record counts slots from 1, so the first able belongs to
        // Slot 1.
        foreach (var (slot, able) in gene.AbleObjs.Take((int)MonsterDefine.MaxGeneSlot).Index())
        {
            if (dbMonster.GeneDatas.FirstOrDefault(data => data?.Slot == slot + 1) is not { } data)
                continue;
            // The slot's main value depends on its level; the extra ones below bring their own
            // type and value.
            AddGeneValue(able.AbleType, able.GetValue(data.Level));
            foreach (var extra in data.ActivationSubValues)
                AddGeneValue((MonsterGeneSetting.GeneAbleType)extra.ableType, extra.Value);
        }
    }

    private void AddGeneValue(MonsterGeneSetting.GeneAbleType ableType, float value)
    {
        switch (ableType)
        {
            case MonsterGeneSetting.GeneAbleType.Hp:
                m_GeneHPMax += value;
                break;
            case MonsterGeneSetting.GeneAbleType.Atk:
                m_GeneAtk += value;
                break;
            case MonsterGeneSetting.GeneAbleType.Power:
                m_GenePower += value;
                break;
            case MonsterGeneSetting.GeneAbleType.PDef:
                m_GenePhysicalDef += value;
                break;
            case MonsterGeneSetting.GeneAbleType.MDef:
                m_GeneMagicDef += value;
                break;
            case MonsterGeneSetting.GeneAbleType.RapMax:
                // Each value is cut to a whole number before it is added, so two of 0.6 give 0 and
                // not 1.
                m_GeneAddRapLimit += (int)value;
                break;
            case MonsterGeneSetting.GeneAbleType.HpPercent:
                m_GeneHpPercent += value;
                break;
            case MonsterGeneSetting.GeneAbleType.AtkPercent:
                m_GeneAtkPercent += value;
                break;
            case MonsterGeneSetting.GeneAbleType.PowerPercent:
                m_GenePowerPercent += value;
                break;
            case MonsterGeneSetting.GeneAbleType.PDefPercent:
                m_GenePhysicalDefPercent += value;
                break;
            case MonsterGeneSetting.GeneAbleType.MDefPercent:
                m_GeneMagicDefPercent += value;
                break;
            case MonsterGeneSetting.GeneAbleType.Crit:
                m_GeneCrit += value;
                break;
        }
    }
}

using Assets.Modules.Battle;
using GameCore;
using GameCore.MonstersGameCore;
using static GameCore.MonstersGameCore.MonsterGeneSetting;

namespace MonsterSpace;

/// <summary>One of a monster's three places for a gene: what it is born with there, and what has become of it.</summary>
/// <param name="Slot">Counted from 1, as the server does.</param>
public sealed record GenePlace(BHero Monster, MonsterGeneSetting Setting, byte Slot)
{
    private const uint NameStrings = 8800;

    public int Index => Slot - 1;

    public GeneAbleObj Able => Setting.AbleObjs[Index];

    public OpenCondition? Condition => Setting.OpenConditions.ElementAtOrDefault(Index);

    /// <summary>An ability without a type of its own counts as attack.</summary>
    public MonsterGeneData.GeneType GeneType => MonsterGenes.GetGeneType(Able.AbleType, Monster.DmgType) ?? default;

    /// <summary>None while the place is locked.</summary>
    public MonsterGeneData? Gene => Monster.dbMonster?.FindGene((byte)GeneType, Slot);

    /// <summary>It grows no further, and draws extra values instead.</summary>
    public bool IsGrown => Gene?.Level >= MonsterDefine.MaxGeneLevel;

    /// <summary>It gives a number, not a share.</summary>
    public bool IsVal => Able.AbleType is GeneAbleType.Hp or GeneAbleType.Atk or GeneAbleType.PDef or GeneAbleType.MDef;

    public string IconPath => $"IconGene/{GeneType}_{(IsVal ? "flat" : "percent")}_{(Gene == null ? "locked" : "open")}";

    public string GetName(GameSettingContext settings) => settings.GetString(NameStrings + ((uint)GeneType * MonsterDefine.MaxGeneSlot) + Slot);
}

/*
 * Carries one gene of a monster, with its level and the extra values drawn for it. Active and
 * inactive values share the single array SubValueDatas and are told apart by their state byte.
 * Readers and editors go through Present, which hides a null array and null entries, and both
 * editors build a new list and then replace the array.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

/// <summary>A gene of a monster; its type and slot tell it from the others.</summary>
public class MonsterGeneData : ProtocolBase
{
    public Guid Id;
    public Guid MonsterId;
    public byte geneType;
    public byte Slot;
    public int Level;
    public uint SubGeneId;
    public GeneSubValueData[] SubValueDatas = [];

    public MonsterGeneData()
    {
    }

    public MonsterGeneData(MonsterGeneData other) => RecordCopy.Fill(this, other);

    public MonsterGeneData(Guid id, Guid monsterId, GeneType geneType, byte slot, int level, uint subGeneId)
    {
        Id = id;
        MonsterId = monsterId;
        // Stored as a byte, so a value outside GeneType can be held; callers have to check it.
        this.geneType = (byte)geneType;
        Slot = slot;
        Level = level;
        SubGeneId = subGeneId;
    }

    public GeneSubValueData[] ActivationSubValues => SubValuesIn(GeneSubValueData.State.Active);

    public GeneSubValueData[] InactivationSubValues => SubValuesIn(GeneSubValueData.State.Inactive);

    /// <summary>Each value takes the place of those with its ability and state.</summary>
    public void UpdateSubValueData(IEnumerable<GeneSubValueData?>? subValues)
    {
        // Null means no change, not "clear the values".
        if (subValues == null)
            return;
        var result = Present().ToList();
        foreach (var subValue in subValues.OfType<GeneSubValueData>())
        {
            // The state is part of the match, so an inactive Atk value leaves an active Atk value
            // alone. If subValues repeats an ability and state, the last one wins.
            result.RemoveAll(old => old.ableType == subValue.ableType && old.state == subValue.state);
            result.Add(subValue);
        }
        SubValueDatas = [.. result];
    }

    /// <summary>
    /// Stricter than the update: the number must match too, so an Atk value of 12 is kept when
    /// asked to delete an Atk value of 10.
    /// </summary>
    public void DeleteSubValueData(IEnumerable<GeneSubValueData?>? subValues)
    {
        if (subValues == null)
            return;
        var result = Present().ToList();
        foreach (var subValue in subValues.OfType<GeneSubValueData>())
            result.RemoveAll(old => old.ableType == subValue.ableType && old.Value == subValue.Value && old.state == subValue.state);
        SubValueDatas = [.. result];
    }

    private GeneSubValueData[] SubValuesIn(GeneSubValueData.State state) =>
        [.. Present().Where(subValue => subValue.state == (byte)state)];

    private IEnumerable<GeneSubValueData> Present() => (SubValueDatas ?? []).Where(subValue => subValue != null);

    /// <summary>The stat that the slot raises.</summary>
    public enum GeneType : byte
    {
        Atk = 0,
        MAtk = 1,
        Def = 2,
        MDef = 3,
        HP = 4,
    }
}

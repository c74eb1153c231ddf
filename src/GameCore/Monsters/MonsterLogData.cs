/*
 * Records a player's progress with one monster kind: level, feed count, six counters for gene
 * conditions and a finish status. The counters are separate fields, and FinCounts, SetFinCount and
 * AddFinCount give access to them by an index from 0 to 5.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

/// <summary>What the player has done with one monster kind; exists from the first monster of that kind on.</summary>
public class MonsterLogData : ProtocolBase
{
    public Guid CharacterId;
    public uint SettingId;
    public int Level;
    public uint FeedCount;
    public int GeneFinCount1;
    public uint GeneStep1;
    public int GeneFinCount2;
    public uint GeneStep2;
    public int GeneFinCount3;
    public uint GeneStep3;
    public int GeneFinCount4;
    public uint GeneStep4;
    public int GeneFinCount5;
    public uint GeneStep5;
    public int GeneFinCount6;
    public uint GeneStep6;
    public uint _Step;

    public MonsterLogData()
    {
    }

    public MonsterLogData(Guid characterId, uint settingId, int level, Status status)
    {
        CharacterId = characterId;
        SettingId = settingId;
        Level = level;
        SetStep(status);
    }

    /// <summary>The counters of the gene-opening conditions; slot i + 1 reads counter i.</summary>
    public List<int> FinCounts => [GeneFinCount1, GeneFinCount2, GeneFinCount3, GeneFinCount4, GeneFinCount5, GeneFinCount6];

    /// <summary>
    /// A typed view of _Step, which holds the number itself.
    /// </summary>
    public Status Step
    {
        get => (Status)_Step;
        set => _Step = (byte)value;
    }

    public void SetStep(Status status) => Step = status;

    public bool CheckStatus(Status status) => _Step == (uint)status;

    /// <summary>
    /// Writes have to go through here, because FinCounts builds a new list on each read and
    /// changing that list leaves the fields as they were. An index outside 0 to 5 is ignored.
    /// </summary>
    public void SetFinCount(int index, int count)
    {
        switch (index)
        {
            case 0: GeneFinCount1 = count; break;
            case 1: GeneFinCount2 = count; break;
            case 2: GeneFinCount3 = count; break;
            case 3: GeneFinCount4 = count; break;
            case 4: GeneFinCount5 = count; break;
            case 5: GeneFinCount6 = count; break;
        }
    }

    /// <summary>
    /// With GeneFinCount2 at 3, adding 2 at index 1 stores 5. An index out of range reads as 0 and
    /// is then ignored by SetFinCount.
    /// </summary>
    public void AddFinCount(int index, int add) => SetFinCount(index, FinCounts.ElementAtOrDefault(index) + add);

    public enum Status
    {
        NOT_FINISH = 0,
        FINISH = 1,
    }
}

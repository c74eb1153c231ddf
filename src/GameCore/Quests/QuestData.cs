using Norv.Network.Protocols;

namespace GameCore.QuestsGameCore;

/// <summary>A player's quest.</summary>
public class QuestData : ProtocolBase
{
    public Guid CharacterId;
    public uint QuestXid;

    /// <summary>The <see cref="Status"/>.</summary>
    public uint _Step;

    /// <summary>The progress of quests that are counted.</summary>
    public int FinCount;

    /// <summary>When the quest was last started.</summary>
    public DateTime UpdateTime;
    public DateTime FinishTime;

    public QuestData()
    {
    }

    public QuestData(Guid characterId, uint xid, Status status, DateTime now, int finCount)
    {
        CharacterId = characterId;
        QuestXid = xid;
        Step = status;
        UpdateTime = now;
        FinCount = finCount;
    }

    public QuestData(QuestData other) => RecordCopy.Fill(this, other);

    public enum Status
    {
        RECEIVE = 0,

        /// <summary>The reward can be claimed.</summary>
        COMPLETE = 1,

        /// <summary>The reward was claimed.</summary>
        FINISH = 2,
    }

    public Status Step
    {
        get => (Status)_Step;
        set => _Step = (byte)value;
    }

    public bool CheckStatus(Status status) => Step == status;

    public void SetStep(Status status) => Step = status;

    /// <summary>Starts the quest again.</summary>
    public void Refresh(DateTime now)
    {
        UpdateTime = now;
        Step = Status.RECEIVE;
        FinCount = 0;
    }

    public void SetFinCount(int n) => FinCount = n;

    public void AddFinCount(int n) => FinCount += n;
}

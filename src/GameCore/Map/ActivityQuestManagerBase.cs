/*
 * Keeps the claimed quests in the inherited store under their quest id, so finding an entry for a
 * quest means its reward was already claimed.
 */
namespace GameCore.MapGameCore;

/// <summary>The activity quests whose rewards a player has claimed.</summary>
public class ActivityQuestManagerBase(GameSettingContext settings) : UintDataManagerBase<ActivityQuestData>
{
    protected GameSettingContext Settings { get; } = settings;

    protected override uint GetUintKey(ActivityQuestData data) => data.QuestXid;

    public void UpdateData(ActivityQuestData? data) => Set(data);

    public void UpdateData(IEnumerable<ActivityQuestData?>? datas) => Set(datas);
}

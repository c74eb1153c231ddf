namespace GameCore.MultiQuestGroupGameCore;

/// <summary>The events that a player takes part in.</summary>
public class MultiQuestGroupManagerBase : UintDataManagerBase<MultiQuestGroupData>
{
    protected override uint GetUintKey(MultiQuestGroupData data) => data.SettingId;

    public bool ContainsKey(uint id) => Datas.ContainsKey(id);

    public void UpdateData(IEnumerable<MultiQuestGroupData?>? datas) => Set(datas);
}

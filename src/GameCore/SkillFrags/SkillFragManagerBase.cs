/*
 * Stores fragment rows by SkillGroupId alone, so CharacterId plays no part in the key; both
 * updates go to the inherited Set.
 */
namespace GameCore.SkillFragsGameCore;

public class SkillFragManagerBase : UintDataManagerBase<SkillFragData>
{
    protected override uint GetUintKey(SkillFragData data) => data.SkillGroupId;

    public void UpdateSkillFrag(SkillFragData? frag) => Set(frag);

    public void UpdateSkillFrag(SkillFragData[]? frags) => Set(frags);
}

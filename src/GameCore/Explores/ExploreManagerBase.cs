/*
 * Keeps explorations keyed by their own Id and leaves storing and removing, singly or in batches,
 * to the base class; ExploreRules.CheckStart reads them to find what is busy.
 */
namespace GameCore.ExploresGameCore;

/// <summary>A player's running explorations.</summary>
public class ExploreManagerBase : GuidDataManagerBase<ExploreData>
{
    protected override Guid GetGuidKey(ExploreData data) => data.Id;

    public void UpdateExplore(ExploreData? explore) => Set(explore);

    public void UpdateExplore(IEnumerable<ExploreData?>? explores) => Set(explores);

    public void DeleteExplore(ExploreData? explore) => Remove(explore);

    public void DeleteExplore(IEnumerable<ExploreData?>? explores) => Remove(explores);
}

using Assets.Modules.Characters;
using GameCore.ExploresGameCore;
using Vyr.Engine;

namespace Assets.Modules.Explores;

/// <summary>
/// The running explorations, and a queue that hands their rewards out one at a time:
/// whoever follows <see cref="CheckExploreAction"/> calls <see cref="CheckExploreReward"/> once it has shown one.
/// </summary>
[AutoInject]
public class ExploreManager(Network network) : ExploreManagerBase, ILoginDataWaitable
{
    private readonly Queue<ExploreRewardData> rewardList = [];
    private Signal<ExploreRewardData>? _checkExploreAction;

    public Signal<M2C_StartExplore> UpdateExploreAction { get; } = new();

    public Signal<ExploreRewardData> CheckExploreAction => _checkExploreAction ??= new() { ListenersChanged = HandOnReward };

    /// <summary>A reward is on screen.</summary>
    public bool NowGetReward { get; private set; }

    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<ExploreData>? datas)
    {
        base.LoadData(datas);
        LoginDataReady = true;
    }

    /// <summary>Those left from before belong to another login, perhaps of another player.</summary>
    public void ForgetRewards()
    {
        rewardList.Clear();
        NowGetReward = false;
    }

    public void SendStartExplore(byte exploreType, Guid hero1, Guid hero2, Guid monster) =>
        network.SendProtocol(new C2M_StartExplore { cExploreType = exploreType, Character1Id = hero1, Character2Id = hero2, MonsterId = monster });

    public void SendCheckExploreFinish(Guid exploreId) => network.SendProtocol(new C2M_CheckExploreFinish { ExploreId = exploreId });

    public void Recv(M2C_StartExplore protocol)
    {
        UpdateExplore(protocol.exploreData);
        UpdateExploreAction.Raise(protocol);
    }

    public void Recv(M2C_CheckExploreFinish protocol)
    {
        if (protocol.rewardData == null)
            return;
        DeleteExplore(protocol.rewardData.exploreData);
        rewardList.Enqueue(protocol.rewardData);
        ShowNextReward();
    }

    public void CheckExploreReward()
    {
        NowGetReward = false;
        rewardList.TryDequeue(out _);
        ShowNextReward();
    }

    /// <summary>A window that closes early leaves its reward to the next one.</summary>
    private void HandOnReward()
    {
        if (!CheckExploreAction.HasListeners)
            NowGetReward = false;
        ShowNextReward();
    }

    private void ShowNextReward()
    {
        if (NowGetReward || !CheckExploreAction.HasListeners || !rewardList.TryPeek(out var reward))
            return;
        NowGetReward = true;
        CheckExploreAction.Raise(reward);
    }
}

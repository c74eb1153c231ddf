using Assets.Modules.Characters;
using GameCore.ExploresGameCore;

namespace Assets.Modules.Explores;

/// <summary>
/// The running explorations, and a queue that hands their rewards out one at a time:
/// whoever follows <see cref="CheckExploreAction"/> calls <see cref="CheckExploreReward"/> once it has shown one.
/// </summary>
[AutoInject]
public class ExploreManager(Network network) : ExploreManagerBase, ILoginDataWaitable
{
    private readonly Queue<ExploreRewardData> rewardList = [];
    private Action<ExploreRewardData>? _checkExploreAction;

    public event Action<M2C_StartExplore>? UpdateExploreAction;

    public event Action<ExploreRewardData> CheckExploreAction
    {
        add
        {
            _checkExploreAction += value;
            ShowNextReward();
        }
        remove
        {
            _checkExploreAction -= value;
            // A window that closes early leaves its reward to the next one.
            if (_checkExploreAction == null)
                NowGetReward = false;
        }
    }

    /// <summary>A reward is on screen.</summary>
    public bool NowGetReward { get; private set; }

    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<ExploreData>? datas)
    {
        base.LoadData(datas);
        // Rewards left from before belong to another login, perhaps of another player.
        rewardList.Clear();
        NowGetReward = false;
        LoginDataReady = true;
    }

    public void SendStartExplore(byte exploreType, Guid hero1, Guid hero2, Guid monster) =>
        network.SendProtocol(new C2M_StartExplore { cExploreType = exploreType, Character1Id = hero1, Character2Id = hero2, MonsterId = monster });

    public void SendCheckExploreFinish(Guid exploreId) => network.SendProtocol(new C2M_CheckExploreFinish { ExploreId = exploreId });

    public void Recv(M2C_StartExplore protocol)
    {
        UpdateExplore(protocol.exploreData);
        UpdateExploreAction?.Invoke(protocol);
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

    private void ShowNextReward()
    {
        if (NowGetReward || _checkExploreAction == null || !rewardList.TryPeek(out var reward))
            return;
        NowGetReward = true;
        _checkExploreAction(reward);
    }
}

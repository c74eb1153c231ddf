using Assets.Modules.MultiQuestGroups;
using Assets.Modules.Quests;
using Client.Tests.Hub;
using GameCore.MultiQuestGroupGameCore;
using GameCore.ProtocolHandler;
using GameCore.QuestsGameCore;
using Vyr.Engine;
using Vyr.Quests;
using Vyr.Tools.Preview;
using Vyr.Ui;

namespace Client.Tests.Quests;

public sealed class MultiQuestGroupTests : MainScreenTest
{
    [Fact]
    public void PointsEarnAnAwardThatIsClaimedOnce()
    {
        var groups = Get<MultiQuestGroupManager>();
        groups.LoadData([new MultiQuestGroupData { SettingId = 1, GetAwardIndex = 1 }]);
        uint[] finished = [5001, 5002, 5011, 5012, 5021];
        Get<QuestManager>().LoadData(finished.Select(quest => new QuestData(Guid.Empty, quest, QuestData.Status.FINISH, SamplePlayer.Now, 0)));
        ShowMultiQuestGroupWnd.OpenFirstDays();
        Step(2);
        var window = Scenes.FindComponent<ShowMultiQuestGroupWnd>()!.Object;
        var claim = window.Find("GetAwardBtn")!.Get<Button>()!;
        Player.PressTwice(claim);
        Assert.Equal(1u, Assert.IsType<C2M_GetMultiQuestGroupAward>(Assert.Single(Network.Sent)).MultiQuestGroupId);

        Network.Receive(new M2C_GetMultiQuestGroupAward
        {
            UpdateDatas = [new MultiQuestGroupData { SettingId = 1, GetAwardIndex = 2 }],
            ShowGets = [new MultiQuestGet { GetAwardId = 30011, GetAwardType = MultiQuestGroupAwardType.Monster, GetAwardNum = 1 }],
        });

        Assert.NotNull(Scenes.FindComponent<AlertMessage>());
        Assert.False(claim.IsInteractable);
    }
}

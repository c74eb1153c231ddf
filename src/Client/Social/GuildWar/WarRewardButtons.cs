/*
 * Opens the two windows of war rewards and keeps the badge for personal honor up to date. The
 * player's own member record is looked up afresh for each refresh and each click, and every guild
 * action that arrives causes a refresh.
 */
using GameCore.GuildsGameCore;
using Vyr.Engine;

namespace GuildSpace;

/// <summary>The ways to both lists of rewards. A badge counts those that the player has reached since the last look.</summary>
public sealed class WarRewardButtons : GuildPart
{
    [Wired] private Button PersonHonorBtn = null!;
    [Wired] private SceneObject PersonHonorBtnBlock = null!;
    [Wired] private SceneObject NewPersonRecord = null!;
    [Wired] private Text NewPersonRecordCount = null!;
    [Wired] private Button TotalRankRewardBtn = null!;

    private static GuildMemberData? Member => GuildManager.GetSelfMember(Character.Id, out _);

    public void UpdatePersonHornorBtn()
    {
        var member = Member;
        // Counts the rewards between the honor at the last look and the honor now; without a
        // member record it is zero, which hides the badge while the block covers the button.
        var count = member == null ? 0 : Settings.GetWarHonorRewards(member.LastLookWarHonor, member.WarHonor).Count();
        PersonHonorBtnBlock.Active = member == null;
        NewPersonRecord.Active = count > 0;
        NewPersonRecordCount.Content = $"{count}";
    }

    protected override void OnCreated()
    {
        PersonHonorBtn.Clicked = onClickPersonHonorBtn;
        TotalRankRewardBtn.Clicked = () => WindowHost.Open<WarRankRewardWnd>()?.SetData();
        Listen(GuildManager.RecvGuildAction, _ => UpdatePersonHornorBtn());
        // The listener hears only later actions, so the first state is set here.
        UpdatePersonHornorBtn();
    }

    private static void onClickPersonHonorBtn()
    {
        if (Member is { } member)
            WindowHost.Open<PersonHonorRewardWnd>()?.SetData(member);
        else
            EngineLog.Error("guild member data is null");
    }
}

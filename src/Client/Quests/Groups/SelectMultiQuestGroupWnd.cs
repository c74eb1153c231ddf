using Assets.Modules.MultiQuestGroups;
using GameCore;
using GameCore.MultiQuestGroupGameCore;
using GameCore.ProtocolHandler;
using Vyr.Engine;

namespace Vyr.Quests;

/// <summary>Some events come in two kinds, and the player takes part in one of them. Here they choose.</summary>
[Window("GUI/MultiQuestGroup/SelectMultiQuestGroupWnd")]
public sealed class SelectMultiQuestGroupWnd : Popup
{
    private const uint AskString = 9106;

    [Wired] private Image Bg = null!;
    [Wired] private EventSideObj[] Side = null!;
    [Wired] private Button[] SelectBtn = null!;
    [Wired] private Button CloseBtn = null!;

    private readonly MultiQuestGroupManager m_MultiQuestGroupManager = Service<MultiQuestGroupManager>();

    /// <summary>Leads to the events of the player, past the choices that they still have to make.</summary>
    public static void ShowWnd()
    {
        if (GetNotSelect() is not { } choice)
            ShowMultiQuestGroupWnd.ShowWnd(GetShowing());
        else
            WindowHost.Open<SelectMultiQuestGroupWnd>()?.SetData(choice);
    }

    /// <summary>Opens the event of a character's first days, while it lasts.</summary>
    public static void ShowWndForCreateRole()
    {
        var judge = Service<EventJudge>();
        if (judge.FindFirstDays() is not { } group)
            EngineLog.Error("ShowWndForCreateRole XmlData Null");
        else if (judge.Lasts(group))
            ShowMultiQuestGroupWnd.ShowWnd([group]);
    }

    /// <summary>The events that the player takes part in, the latest first.</summary>
    public static IReadOnlyList<MultiQuestGroupSetting> GetShowing()
    {
        var (now, judge) = (Service<ServerTimeManager>().ServerTime, Service<EventJudge>());
        return [.. judge.FindOwn().Where(group => group.IsOpen && group.IsShow(now) && judge.Lasts(group)).OrderByDescending(group => group.StartTime).ThenByDescending(group => group.Id)];
    }

    /// <summary>The kinds of the first running event of which the player has none yet.</summary>
    public static IReadOnlyList<MultiQuestGroupSetting>? GetNotSelect()
    {
        var own = Service<MultiQuestGroupManager>();
        var now = Service<ServerTimeManager>().ServerTime;
        return Settings.MultiQuestGroupRelation.GetSetlectMultiQuestGroups()
            .Where(kinds => kinds.Key != MultiQuestGroupExtension.CreateRoleMultiQuestGroupGroupId)
            .Select(kinds => kinds.Value)
            .FirstOrDefault(kinds => kinds[0].IsOpen && kinds[0].IsRuning(now) && !kinds.Any(kind => own.ContainsKey(kind.Id)));
    }

    protected override void OnCreated()
    {
        CloseBtn.Clicked = Close;
    }

    private void SetData(IReadOnlyList<MultiQuestGroupSetting> kinds)
    {
        Bg.Load(ShowMultiQuestGroupWnd.GetPicPatch(kinds[0].PicDir, "main"));
        foreach (var (side, button, kind) in Side.Zip(SelectBtn, kinds))
        {
            side.SetData(kind);
            button.Clicked = () => Confirm(kind);
        }
    }

    private void Confirm(MultiQuestGroupSetting kind) => AlertYesNo.Create(
        Object, Settings.Format(AskString, kind.XmlName),
        okFunc: () => Ask<M2C_SelectMultiQuestGroup>(() => m_MultiQuestGroupManager.SendSelectMultiQuestGroup(kind.Id), AfterSelect));

    private void AfterSelect(M2C_SelectMultiQuestGroup reply)
    {
        if (reply.Result != M2C_SelectMultiQuestGroup.ErrorResult.Success)
        {
            AlertMessage.Create(reply.Result.ToString());
            return;
        }

        Close();
        ShowWnd();
    }
}

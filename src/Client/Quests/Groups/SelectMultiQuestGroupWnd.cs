using Assets.Modules.MultiQuestGroups;
using GameCore;
using GameCore.MultiQuestGroupGameCore;
using GameCore.ProtocolHandler;
using Vyr.Engine;
using Vyr.Hub;

namespace Vyr.Quests;

/// <summary>Some events come in two kinds, and the player takes part in one of them. Here they choose.</summary>
public sealed class SelectMultiQuestGroupWnd : GameComponent
{
    private const string Layout = "GUI/MultiQuestGroup/SelectMultiQuestGroupWnd";
    private const uint AskString = 9106;

    [Wired] private Image Bg = null!;
    [Wired] private Button[] SelectBtn = null!;
    [Wired] private Button CloseBtn = null!;

    private readonly MultiQuestGroupManager m_MultiQuestGroupManager = Service<MultiQuestGroupManager>();

    /// <summary>Leads to the events of the player, past the choices that they still have to make.</summary>
    public static void Open()
    {
        if (FindChoice() is not { } choice)
            ShowMultiQuestGroupWnd.OpenAll();
        else if (MainScreen.Instance is { } screen)
            Layouts.Open<SelectMultiQuestGroupWnd>(Layout, screen.StatusAreaWnd).SetData(choice);
    }

    protected override void OnCreated()
    {
        CloseBtn.Clicked = () => Get<PopupFade>()!.Close();
        Listen(m_MultiQuestGroupManager.ReceiveSelectMultiQuestGroup, AfterSelect);
    }

    /// <summary>The kinds of the first running event of which the player has none yet.</summary>
    private static IReadOnlyList<MultiQuestGroupSetting>? FindChoice()
    {
        var own = Service<MultiQuestGroupManager>();
        var now = Service<ServerTimeManager>().ServerTime;
        return Settings.MultiQuestGroupRelation.GetSetlectMultiQuestGroups()
            .Where(kinds => kinds.Key != MultiQuestGroupExtension.CreateRoleMultiQuestGroupGroupId)
            .Select(kinds => kinds.Value)
            .FirstOrDefault(kinds => kinds[0].IsOpen && kinds[0].IsRuning(now) && !kinds.Any(kind => own.ContainsKey(kind.Id)));
    }

    private void SetData(IReadOnlyList<MultiQuestGroupSetting> kinds)
    {
        Bg.Load($"Assets/Bundles/BannerMultiQuestGroup/{kinds[0].PicDir}/main.png");
        foreach (var (button, kind) in SelectBtn.Zip(kinds))
        {
            button.Caption = kind.XmlName;
            button.Clicked = () => Ask(kind);
        }
    }

    private void Ask(MultiQuestGroupSetting kind)
    {
        var question = string.Format(Settings.GetString(AskString), kind.XmlName);
        AlertYesNo.Create(Object, question, okFunc: () =>
        {
            LoadingCanvas.SetConnecting(true, timeoutProcess: true);
            m_MultiQuestGroupManager.SendSelectMultiQuestGroup(kind.Id);
        });
    }

    private void AfterSelect(M2C_SelectMultiQuestGroup reply)
    {
        LoadingCanvas.SetConnecting(false);
        if (reply.Result != M2C_SelectMultiQuestGroup.ErrorResult.Success)
        {
            AlertMessage.Create(reply.Result.ToString());
            return;
        }

        Object.Destroy();
        Open();
    }
}

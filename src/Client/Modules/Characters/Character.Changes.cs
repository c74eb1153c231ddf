/*
 * Sends the player's changes to the character and takes the server's answers. SendChangeStatus
 * only sends a request; the character stays as it is until Receive gets the answer. Receive then
 * either raises ChangeRefused or stores the new data, raises ReceiveSendChangeStatus and lets
 * ContinueScreens move the open screens on. The level-up award follows the same pattern of
 * request, answer and signal.
 */
using GameCore.CharactersGameCore;
using GameCore.ProtocolHandler;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Tutorial;
using ResultType = GameCore.CharactersGameCore.M2C_ChangeCharacterData.ResultType;

namespace Assets.Modules.Characters;

public partial class Character
{
    /// <summary>The server has accepted a change that the player made.</summary>
    public Signal<M2C_ChangeCharacterData> ReceiveSendChangeStatus { get; } = new();

    /// <summary>The server has refused a change; nobody may go on waiting for it.</summary>
    public Signal<ChangeDataType> ChangeRefused { get; } = new();

    public Signal<M2C_GetLvUpAward> GetLvUpAwardRecv { get; } = new();

    /// <summary>
    /// Taken from the last award answer that reported no error.
    /// </summary>
    public int LvUpAwardIndex { get; set; }

    /// <summary>
    /// A TStep equal to the last group already counts as finished.
    /// </summary>
    public bool NeedTutorial => TStep < TutorialSetting.LastTutorialGroup;

    public bool IsSkipTutorial => SkipTutorial == CharacterData.SkipTutorialState.SkipTutorial;

    public bool NeedOpenStartStory => SkipTutorial == CharacterData.SkipTutorialState.None;

    /// <summary>Whether a side tutorial is finished.</summary>
    public bool HaveTFlag(int group) => group is > 0 and <= 64 && (TFlag & (1L << (group - 1))) != 0;

    public void SendChangeStatus(ChangeDataType changeDataType, string changeStr, uint changeId) =>
        network.SendProtocol(new C2M_ChangeCharacterData { ChangeType = changeDataType, ChangeStr = changeStr, ChangeId = changeId });

    public void Receive(M2C_ChangeCharacterData protocol)
    {
        // Raised for every result but Success, so that a refusal without a message of its own
        // below still releases whoever waits.
        if (protocol.Result != ResultType.Success)
            ChangeRefused.Raise(protocol.ChangeType);
        switch (protocol.Result)
        {
            case ResultType.CharaName_Illegal:
                AlertMessage.Create(SharedStrings.NameForbidden);
                break;
            case ResultType.CharaName_LengthFalse:
                AlertMessage.Create(SharedStrings.NameLength);
                break;
            case ResultType.Success when protocol.CharacterData != null:
                // Stored before the signal and the screens below, so that both already read the
                // new values.
                UpdateData(protocol.CharacterData);
                ReceiveSendChangeStatus.Raise(protocol);
                playerSetting.SetMainFlag(protocol.CharacterData);
                ContinueScreens(protocol.ChangeType);
                break;
        }
    }

    public void SendGetLvUpAward() => network.SendProtocol(new C2M_GetLvUpAward());

    public void Receive(M2C_GetLvUpAward protocol)
    {
        // A refusal keeps the earlier index, but the signal goes out either way, so listeners have
        // to look at Result themselves.
        if (protocol.Result == M2C_GetLvUpAward.ErrorResult.None)
            LvUpAwardIndex = protocol.LvUpAwardIndex;
        GetLvUpAwardRecv.Raise(protocol);
    }

    private static void ContinueScreens(ChangeDataType changeType)
    {
        // The screen concerned may be gone when the answer arrives, hence the null checks; change
        // types not named here move no screen on.
        switch (changeType)
        {
            case ChangeDataType.SetTutorialFlag or ChangeDataType.SetDispersionTutorialFlag:
                TutorialWnd.Instance?.UpdateTutorialFlagCallBack();
                break;
            case ChangeDataType.SetSkipTutorialState:
                MainScreen.Instance?.GoToTutorialBattle1();
                break;
            case ChangeDataType.SetMainFlag when MainScreen.Instance?.MapScreen is { IsRunning: true } map:
                map.CheckMainFlag();
                break;
        }
    }
}

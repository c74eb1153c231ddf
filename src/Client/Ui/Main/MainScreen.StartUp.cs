/*
 * Subscribes the main screen to battle, network and character events, then sets up its interface
 * between two loading reports, all without waiting a frame.
 */
using System.Collections;

namespace Vyr.Ui;

public sealed partial class MainScreen
{
    private IEnumerator StartUp()
    {
        BattleManager.OnBattleStart += OnBattleStart;
        PrepareFades();
        UIScreenSet();
        Network.SendWithDisconnected += OnSendWithDisconnected;
        Character.ReceiveSendChangeStatus += CheckMainFlag;
        PlayBGM();
        LoadingCanvas.SetLoad(0, 100);
        InterfaceInitialize();
        LoadingCanvas.SetLoad(100, 100);
        yield break;
    }
}

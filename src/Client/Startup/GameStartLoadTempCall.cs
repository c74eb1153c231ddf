using System.Collections;
using Vyr.Engine;

namespace Assets.GameStartLoadSpace;

/// <summary>For tools without a loading window: everything goes to the log, and every question is answered with yes.</summary>
public class GameStartLoadTempCall : ICallInfo
{
    public void SetProgess(float progess) => EngineLog.Info($"SetProgess:{progess}");

    public void SetInfo(string info) => EngineLog.Info("SetInfo:" + info);

    public virtual void SetAlert(string text, string okBtnString, Action? okFunc)
    {
        var message = "SetAlert:" + text;
        if (okFunc == null)
        {
            EngineLog.Error(message);
            return;
        }

        EngineLog.Warning(message);
        EngineLog.Warning("AutoYes");
        okFunc();
    }

    public IEnumerator SetBarShow()
    {
        yield break;
    }

    public IEnumerator SetLoadingInfoShow()
    {
        yield break;
    }
}

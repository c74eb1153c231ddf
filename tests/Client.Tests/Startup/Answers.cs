using System.Collections;
using Assets.GameStartLoadSpace;

namespace Client.Tests.Startup;

/// <summary>A player who reads every message and presses its button.</summary>
internal sealed class Answers : ICallInfo
{
    public List<string> Alerts { get; } = [];

    /// <summary>What happens before the button is pressed.</summary>
    public Action? Before { get; set; }

    public void SetProgess(float progess) => Assert.InRange(progess, 0, 1);

    public void SetInfo(string info)
    {
    }

    public void SetAlert(string text, string okBtnString, Action? okFunc)
    {
        Alerts.Add(text);
        Before?.Invoke();
        Assert.NotNull(okFunc);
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

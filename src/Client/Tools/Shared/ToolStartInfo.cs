using Assets.GameStartLoadSpace;
using Vyr.Engine;
using Vyr.Startup;

namespace Vyr.Tools;

/// <summary>The start-up of a tool: what ends it, such as a wrong row, is read first. Questions are answered with yes.</summary>
public sealed class ToolStartInfo : GameStartLoadTempCall
{
    public override void SetAlert(string text, string okBtnString, Action? okFunc)
    {
        if (okFunc == Loop.Quit)
            TitleScreen.SetAlert(text, okBtnString, okFunc);
        else
            base.SetAlert(text, okBtnString, okFunc);
    }
}

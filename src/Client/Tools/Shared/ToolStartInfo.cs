using Assets.GameStartLoadSpace;
using Vyr.Engine;
using Vyr.Startup;

namespace Vyr.Tools;

/// <summary>The start-up of a tool: what stops it, such as a wrong row, is shown until the designer has read it.</summary>
public sealed class ToolStartInfo : GameStartLoadTempCall
{
    public override void SetAlert(string text, string okBtnString, Action? okFunc)
    {
        EngineLog.Warning("SetAlert:" + text);
        TitleScreen.SetAlert(text, okBtnString, okFunc);
    }
}

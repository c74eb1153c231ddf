using GameCore;

namespace SettingSpace;

/// <summary>Base of the windows behind the option menu, to which the way back leads.</summary>
public abstract class OptionPage : MapWindow
{
    /// <summary>The string that names the window.</summary>
    protected abstract uint TitleString { get; }

    protected override string BarTitle => Settings.GetString(TitleString);

    public override void Close()
    {
        OptionWnd.Open();
        base.Close();
    }
}

/*
 * Keeps an input field and a dropdown of map names in step and passes the field's name on when the
 * load button is clicked. OnStart fills both through ReloadAndBuildOptions, which can run again
 * once the folder's files have changed. Loading stores nothing: the remembered name changes only
 * in SaveSelection, which is left to callers.
 */
using Vyr.Engine;

namespace Vyr.Tools;

/// <summary>Picks a battle map from the list or by its name, and remembers the choice.</summary>
public sealed class BattleInfoLoader : Component
{
    public const string VYR_ID = "VYR_ID";

    [Wired] private Button m_LoadBattleInfoBtn = null!;
    [Wired] private InputField m_LoadBattleInfoInput = null!;
    [Wired] private Dropdown m_LoadBattleInfoDropdown = null!;

    private List<string> m_VyrFileNames = [];

    public event Action<string>? OnClickLoad;

    /// <param name="chosen">Goes before the choice that was remembered.</param>
    public void ReloadAndBuildOptions(string? chosen = null)
    {
        m_VyrFileNames = ToolFolders.Maps.ListNames();
        m_LoadBattleInfoDropdown.Options = [.. m_VyrFileNames];
        m_LoadBattleInfoDropdown.Changed = index => m_LoadBattleInfoInput.SetSilently(m_VyrFileNames[index]);
        m_LoadBattleInfoInput.Changed = name =>
        {
            if (m_VyrFileNames.IndexOf(name) is >= 0 and var index)
                m_LoadBattleInfoDropdown.SetSilently(index);
        };
        // First the caller's name, then the remembered one, then the first file, else empty. Set
        // silently, so the handler has to be called by hand below.
        m_LoadBattleInfoInput.SetSilently(chosen ?? Preferences.GetText(VYR_ID, m_VyrFileNames.FirstOrDefault() ?? ""));
        // The same name may stand at another place now.
        m_LoadBattleInfoInput.Changed(m_LoadBattleInfoInput.Text);
    }

    public void OnBtnClick()
    {
        // The name need not be in the list, so listeners must cope with one that has no file.
        if (m_LoadBattleInfoInput.Text.Length > 0)
            OnClickLoad?.Invoke(m_LoadBattleInfoInput.Text);
    }

    public void SaveSelection()
    {
        var name = m_LoadBattleInfoInput.Text;
        if (m_VyrFileNames.Contains(name))
            Preferences.Set(VYR_ID, name);
        else
            EngineLog.Warning(name.Length == 0 ? "Selection is empty." : "Selection not exists.");
    }

    protected override void OnStart()
    {
        ReloadAndBuildOptions();
        m_LoadBattleInfoBtn.Clicked = OnBtnClick;
    }
}

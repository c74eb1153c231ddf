using Assets.Modules.Battle;
using GameCore;
using GameCore.MonstersGameCore;
using Vyr.Engine;

namespace MonsterSpace;

/// <summary>Asks for a monster's own name.</summary>
[Window("GUI/Monster/MonsterRenameWnd")]
public sealed class MonsterRenameWnd : Popup
{
    private const uint LengthString = 2351;
    private const uint InvalidString = 2352;

    [Wired] private InputField Input = null!;
    [Wired] private Text TipText = null!;
    [Wired] private Button ConfirmBtn = null!;
    [Wired] private Button CancelBtn = null!;

    private string _oldName = "";
    private Action<string>? _rename;

    /// <param name="rename">Gets a name that is allowed and differs from the present one.</param>
    public static void Create(BHero monster, Action<string> rename)
    {
        if (WindowHost.Open<MonsterRenameWnd>() is not { } window)
            return;
        window.Input.Text = window._oldName = monster.pName;
        window._rename = rename;
        window.Input.Write();
    }

    protected override void OnCreated()
    {
        var (min, max) = MonsterCare.GetNameLengths(Settings);
        TipText.Content = Settings.Strings.Format(LengthString, min, max);
        ConfirmBtn.Clicked = Confirm;
        Input.Submitted = _ => Confirm();
        CancelBtn.Clicked = Close;
    }

    private void Confirm()
    {
        var name = Input.Text;
        // The name of a kind may be longer than what players may give.
        if (name != _oldName && !MonsterCare.IsValidName(name, Settings))
        {
            AlertMessage.Create(InvalidString);
            Input.WriteAfterMessage();
            return;
        }

        Close();
        if (name != _oldName)
            _rename?.Invoke(name);
    }
}

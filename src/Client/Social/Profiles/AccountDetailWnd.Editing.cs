/*
 * Lets the player edit name and description and pick the hero that others see. BeginEditing fills
 * the fields and wires the buttons; Change sends a text only if it differs from the current one.
 * The labels and the hero picture are not touched here: UpdateStatus renews them when the server's
 * answer arrives.
 */
using GameCore;
using GameCore.CharactersGameCore;
using HeroSpace;
using Vyr.Engine;

namespace Vyr.Social;

// What others see of the player. The server judges every change.
public sealed partial class AccountDetailWnd
{
    private const uint BackString = 3308;
    private const uint SavedString = 3335;

    [Wired] private InputField EditName = null!;
    [Wired] private InputField EditDesc = null!;
    [Wired] private Button EditNameBtn = null!;
    [Wired] private Button EditDescBtn = null!;
    [Wired] private Button ChangeHeroBtn = null!;

    /// <summary>
    /// Serves both as the test for sending and, through Unsaved, as the test for text that would be
    /// lost on leaving.
    /// </summary>
    private static bool IsWritten(InputField field, string current) => field.Text != current;

    private void BeginEditing()
    {
        if (Settings.TryGetSysVal(SysValSetting.ID.CharaNameMaxLength, out int longest))
            EditName.Limit = longest;
        EditName.Text = Character.Name;
        EditDesc.Text = Character.Description;
        EditNameBtn.Clicked = () =>
        {
            // As the server keeps it; what differs would seem not to be saved yet.
            EditName.Text = NameText.Tidy(EditName.Text);
            // Compares after the tidying, so a name that tidies to the current one sends nothing.
            Change(ChangeDataType.ChangeName, EditName, Character.Name);
        };
        EditDescBtn.Clicked = () => Change(ChangeDataType.ChangeDescription, EditDesc, Character.Description);
        ChangeHeroBtn.Clicked = OnClickChangeHero;
    }

    private void Change(ChangeDataType type, InputField field, string current)
    {
        // A text change passes 0 in the place of the hero id. Any result but Success is handled on
        // the field itself.
        if (IsWritten(field, current))
            Ask<M2C_ChangeCharacterData>(() => Character.SendChangeStatus(type, field.Text, 0), reply =>
            {
                if (reply.Result != M2C_ChangeCharacterData.ResultType.Success)
                    field.WriteAfterMessage();
            });
    }

    private void OnClickChangeHero()
    {
        if (WindowHost.Open<AlertSelectHero>(Object) is not { } picker)
            return;
        picker.ReturnBtnText = Settings.GetString(BackString);
        // The main area is hidden while the picker is open, so both ways out, return and choice,
        // have to show it again.
        picker.OnClickReturn = () => MainArea.Active = true;
        picker.OnClickHeroListObj = hero =>
        {
            Character.SendChangeStatus(ChangeDataType.SetHero, "", hero.uHeroID);
            MainArea.Active = true;
        };
        picker.UpdatePage();
        MainArea.Active = false;
    }
}

/*
 * Has a character without a name choose one during the login. Login runs NameCharacter, which
 * shows the form and waits until character.Name is filled. Meanwhile OnClickEditName checks the
 * input and asks the player to confirm, and SendName sends the name. The two sides meet only in
 * character.Name, so a refused name leaves the wait running and the player can try again.
 */
using System.Collections;
using GameCore;
using GameCore.CharactersGameCore;
using Vyr.Engine;

namespace Vyr.SignIn;

/// <summary>A new character chooses its name.</summary>
public sealed partial class LogoScreen
{
    private const uint NameNoteString = 108;
    private const uint ConfirmNameString = 109;
    private const uint TooShortString = 132;
    private const uint LengthString = 110;

    [Wired] private InputField CharaNameField = null!;
    [Wired] private Button EditNameBtn = null!;
    [Wired] private Button LeaveNamingBtn = null!;
    [Wired] private TweenAlpha EditNameAreaTwnA = null!;

    private int nameMinLength;
    private int nameMaxLength;

    private IEnumerator NameCharacter(LoadingCanvas overlay)
    {
        TitleArea.Active = false;
        BgArea.Active = true;
        AniObj.OrNone()?.Destroy();
        // Players who left while they were naming come back without a name, but not as new ones.
        if (!EditNameAreaTwnA.Object.Active)
            ChangeToEditName();
        yield return Uncover(overlay);
        CharaNameField.Write();
        // No time limit: the player may think as long as needed, and LeaveNamingBtn leads out.
        yield return Wait.Until(() => character.Name.Length > 0);
    }

    private void ChangeToEditName()
    {
        // Must run before a name is checked, as OnClickEditName takes its bounds from these
        // fields.
        setting.TryGetSysVal(SysValSetting.ID.CharaNameMinLength, out nameMinLength);
        setting.TryGetSysVal(SysValSetting.ID.CharaNameMaxLength, out nameMaxLength);
        CharaNameField.Placeholder = setting.Strings.Format(LengthString, nameMinLength, nameMaxLength);
        CharaNameField.Limit = nameMaxLength;
        EditNameAreaTwnA.Object.Active = true;
        EditNameAreaTwnA.ResetToPlay();
    }

    private void OnClickEditName()
    {
        var name = NameText.Tidy(CharaNameField.Text).Trim();
        if (name.Length == 0)
        {
            CharaNameField.Write();
            return;
        }

        // Length counts UTF-16 units after trimming: with a minimum of 2, one letter between
        // spaces counts 1 and is refused, while many an emoji alone counts 2. The player is asked
        // to confirm only when all checks have passed.
        if (name.Length < nameMinLength)
            Refuse(TooShortString);
        else if (name.Length > nameMaxLength)
            Refuse(SharedStrings.NameLength);
        else if (setting.IsSpecialWord(name, true, true) || setting.IsReservedWord(name) || setting.IsFilterWord(name))
            Refuse(SharedStrings.NameForbidden);
        else
            AlertYesNo.Create(
                Object, $"{setting.Strings.Format(ConfirmNameString, name)}\n\n{setting.GetString(NameNoteString)}", okFunc: () => SendName(name));
    }

    private void Refuse(uint reason)
    {
        AlertMessage.Create(reason);
        CharaNameField.WriteAfterMessage();
    }

    private void SendName(string name) => Ask<M2C_ChangeCharacterData>(
        () => character.SendChangeStatus(ChangeDataType.ChangeName, name, 0),
        reply =>
        {
            // Success needs nothing here, since the wait in NameCharacter ends once the character
            // has its name.
            if (reply.Result != M2C_ChangeCharacterData.ResultType.Success)
                CharaNameField.WriteAfterMessage();
        });
}

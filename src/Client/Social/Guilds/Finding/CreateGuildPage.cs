/*
 * Collects name, invitation and join mode for a new guild and sends them to the server. An empty
 * name is stopped here; when the server refuses a name, the answer arrives as a guild action and
 * leads the player back to the name field, with the rest of the form untouched.
 */
using GameCore;
using GameCore.GuildsGameCore;
using Vyr.Engine;
using ActType = GameCore.GuildsGameCore.GuildAction.ActType;

namespace GuildSpace;

/// <summary>The form for a new guild. The server judges all but an empty name.</summary>
public sealed class CreateGuildPage : GuildPart
{
    private const uint TipString = 4048;

    [Wired] private InputField InputName = null!;
    [Wired] private InputField InputRecruit = null!;
    [Wired] private JoinModeChoice JoinMode = null!;
    [Wired] private Text Tip = null!;
    [Wired] private Text Cost = null!;
    [Wired] private Button CreateBtn = null!;

    /// <summary>
    /// The join mode alone doesn't count as something written.
    /// </summary>
    public bool IsWritten => InputName.Text != "" || InputRecruit.Text != "";

    public void Empty() => (InputName.Text, InputRecruit.Text, JoinMode.IsFree) = ("", "", true);

    protected override void OnCreated()
    {
        CreateBtn.Clicked = Create;
        // Shows 0 if the setting can't be read.
        Cost.Content = $"{(Settings.TryGetSysVal(SysValSetting.ID.GuildCreateMoney, out int money) ? money : 0)}";
        Tip.Content = Settings.GetString(TipString);
        Listen(GuildManager.RecvGuildAction, action =>
        {
            if (action.m_ActType is ActType.CreateGuild_NameEmpty or ActType.CreateGuild_NameIllegal or ActType.CreateGuild_NameRepeat)
                InputName.WriteAfterMessage();
        });
    }

    private void Create()
    {
        if (InputName.Text == "")
        {
            AlertMessage.Create(GuildWnd.NameEmptyString);
            InputName.WriteAfterMessage();
            // Nothing is sent, so no answer will come.
            return;
        }

        Send(new(GuildCmd.CmdType.CreateGuild) { StringVal = InputName.Text, StringVal3 = InputRecruit.Text, Val = JoinMode.IsFree });
    }
}

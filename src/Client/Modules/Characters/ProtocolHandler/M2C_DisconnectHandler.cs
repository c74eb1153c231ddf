/*
 * Tells the player why the server ended the session and gives the message platform.Exit as its
 * action.
 */
using GameCore;
using GameCore.CharactersGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

/// <summary>The server has ended the session; the game can only be left.</summary>
[AutoInject(typeof(ProtocolHandler<M2C_Disconnect>))]
public class M2C_DisconnectHandler(GameSettingContext settings, PlatformNative platform) : ProtocolHandler<M2C_Disconnect>
{
    /// <summary>
    /// Both numbers are text ids that GetString looks up in the settings.
    /// </summary>
    private const uint OtherLoginString = 116;
    private const uint SessionEndedString = 114;

    /// <summary>Above every window.</summary>
    private const int CanvasOrder = 32750;

    public override void Handle(M2C_Disconnect protocol)
    {
        // Every reason but a login from another client gets the general text.
        var text = protocol.Reason == DisconnectClientReason.OtherClientLogin ? OtherLoginString : SessionEndedString;
        // Create may return null; then there is no canvas to raise.
        AlertMessage.Create(settings.GetString(text), "", platform.Exit)?.SetCanvasOrder(CanvasOrder);
    }
}

/*
 * Passes the login answer to the character and then sets the server time from it.
 */
using GameCore.CharactersGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_ClientLogin>))]
public class M2C_ClientLoginHandler(Character character, ServerTimeManager serverTime) : ProtocolHandler<M2C_ClientLogin>
{
    public override void Handle(M2C_ClientLogin protocol)
    {
        character.Receive(protocol);
        // Reached after a refused login too, since Receive then returns normally.
        serverTime.ServerTime = protocol.ServerTime;
    }
}

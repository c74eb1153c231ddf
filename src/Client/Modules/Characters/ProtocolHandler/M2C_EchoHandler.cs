/*
 * Passes the echo to the character, which logs the time since its stopwatch was started.
 */
using GameCore.CharactersGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_Echo>))]
public class M2C_EchoHandler(Character character) : ProtocolHandler<M2C_Echo>
{
    public override void Handle(M2C_Echo protocol) => character.ReceiveEcho(protocol);
}

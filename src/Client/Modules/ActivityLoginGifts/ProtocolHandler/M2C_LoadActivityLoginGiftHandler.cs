/*
 * Passes the login gift records to LoadData, which gives them to the base store and then marks the
 * login data ready.
 */
using GameCore.ActivityLoginGiftGameCore;

namespace Assets.Modules.ActivityLoginGifts.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadActivityLoginGift>))]
public class M2C_LoadActivityLoginGiftHandler(ActivityLoginGiftManager gifts) : ProtocolHandler<M2C_LoadActivityLoginGift>
{
    public override void Handle(M2C_LoadActivityLoginGift protocol) => gifts.LoadData(protocol.ActivityLoginGiftData);
}

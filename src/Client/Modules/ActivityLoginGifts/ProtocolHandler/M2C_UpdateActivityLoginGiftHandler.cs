using GameCore.ActivityLoginGiftGameCore;

namespace Assets.Modules.ActivityLoginGifts.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateActivityLoginGift>))]
public class M2C_UpdateActivityLoginGiftHandler(ActivityLoginGiftManager gifts) : ProtocolHandler<M2C_UpdateActivityLoginGift>
{
    // The push holds every record, so it replaces them.
    public override void Handle(M2C_UpdateActivityLoginGift protocol) => gifts.LoadData(protocol.UpdateActivityLoginGiftDatas);
}

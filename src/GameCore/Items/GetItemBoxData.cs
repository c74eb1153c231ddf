using Norv.Network.Protocols;

namespace GameCore.ItemsGameCore;

/// <summary>One entry of what a used item gave.</summary>
public class GetItemBoxData : ProtocolBase
{
    public enum GetItemDataType : byte
    {
        Item = 1,
        Hero = 2,
        Monster = 3,
    }

    public GetItemDataType Type = GetItemDataType.Item;
    public uint SettingId;
    public uint Amount;
    public bool IsNew;
}

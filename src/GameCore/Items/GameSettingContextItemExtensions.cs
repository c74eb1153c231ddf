namespace GameCore.ItemsGameCore;

public static class GameSettingContextItemExtensions
{
    /// <summary>Guild coins for donating an item of the given rank.</summary>
    public static int GetDonateItemGetLinkNum(this GameSettingContext settings, byte rank)
    {
        if (rank is < 1 or > 5)
            return 0;
        settings.TryGetSysVal(SysValSetting.ID.DonateItemGetLinkNum_Rank1 + (uint)(rank - 1), out int num);
        return num;
    }
}

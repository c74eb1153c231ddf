/*
 * Redeems a typed code for a product or a gift. Redeem first brings the code into one form, then
 * looks among the products, and only then in the fixed table of gifts. Either way the player gets
 * a mail, and the result message comes last.
 */
using GameCore.IAPGameCore;
using GameCore.ItemsGameCore;
using GameCore.MailsGameCore;
using GameCore.VitemsGameCore;
using PracticeServer.Modules.IAPShop;
using PracticeServer.Modules.Mails;
using PracticeServer.Players;

namespace PracticeServer.Modules.Vitem;

/// <summary>Gift codes. Each works once for a player, and the gift comes by mail. Codes of products work as often as those may be taken.</summary>
public class VitemModule(ProductDesk products) : Module
{
    private static readonly Dictionary<string, GetItemBoxData> Codes = new(StringComparer.OrdinalIgnoreCase)
    {
        ["WELCOME"] = Rewards.Item((uint)ItemDefine.ItemID.Money, 10_000),
        ["PRACTICE"] = Rewards.Item((uint)ItemDefine.ItemID.Point, 3_000),
    };

    /// <summary>
    /// A missing code counts as empty. Wide characters move down to their ASCII twins: 'Ａ' is 32
    /// places after '！', and 32 places after '!' is 'A'. Upper case matters for UsedCodes, which is
    /// compared exactly, unlike the table.
    /// </summary>
    public IEnumerable<ProtocolBase> Redeem(C2M_GetVitem request, Player player)
    {
        // East Asian keyboards write wide letters.
        var code = string.Concat((request.CardNo ?? "").Select(c => c is >= '！' and <= '～' ? (char)(c - '！' + '!') : c)).Trim().ToUpperInvariant();
        // Products go first, so a product's code hides a gift of the same name.
        if (products.Find(code) is { } product)
        {
            if (!ProductDesk.IsOffered(product, player))
                return [new M2C_GetVitem { result = M2C_GetVitem.Result.TimeOut }];
            if (!ProductDesk.MayTake(product, player))
                return [new M2C_GetVitem { result = M2C_GetVitem.Result.Used }];
            var receipt = products.Take(product, player);
            return [new M2C_LoadIAPShop { Datas = [.. player.IAPShops.GetAll()] }, new M2C_UpdateMail { Mails = [receipt] }, new M2C_GetVitem()];
        }
        if (!Codes.TryGetValue(code, out var gift))
            return [new M2C_GetVitem { result = M2C_GetVitem.Result.CardNoNotExist }];
        if (player.UsedCodes.Contains(code))
            return [new M2C_GetVitem { result = M2C_GetVitem.Result.Used }];
        // Noted in the normalized form, so typing it in another case or width finds it again.
        player.UsedCodes = [.. player.UsedCodes, code];
        var mail = Mail.Create(player, "Gift code", $"Thank you for playing. This is the gift of the code {code}.", gift);
        player.Mails.Add(mail);
        return [new M2C_UpdateMail { Mails = [mail] }, new M2C_GetVitem()];
    }
}

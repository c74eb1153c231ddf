using GameCore.IAPGameCore;
using GameCore.ItemsGameCore;
using GameCore.MailsGameCore;
using PracticeServer.Modules.Mails;
using PracticeServer.Players;

namespace PracticeServer.Modules.IAPShop;

/// <summary>
/// Hands out products that cost real money elsewhere. No store is connected, so a player names one by a code instead of
/// paying: "BUY" and the product's number.
/// </summary>
public sealed class ProductDesk(GameSettingContext settings)
{
    private const string CodeStart = "BUY";

    public IAPSetting? Find(string code) =>
        code.StartsWith(CodeStart, StringComparison.Ordinal) && uint.TryParse(code.AsSpan(CodeStart.Length), out var id)
            ? settings.IAPs.Find(id)?.FirstOrDefault()
            : null;

    public static bool IsOffered(IAPSetting product, Player player) =>
        product.IsSale(player.Now) && (product.BeforeStage == 0 || player.Stages.StageIsPass(product.BeforeStage));

    /// <summary>Whether the product's limit leaves one more.</summary>
    public static bool MayTake(IAPSetting product, Player player)
    {
        player.IAPShops.TryGet(product.GroupId, out var taken);
        return player.IAPShops.GetCanBuyAmount(taken, product, player.Now, 1) > 0
            && (product.Type != ProductType.PeriodCard || player.IAPShops.AgainBuy(product, player.Now));
    }

    /// <summary>Counts the product and gives what it holds. What comes by mail is in the result.</summary>
    public MailData Take(IAPSetting product, Player player)
    {
        if (!player.IAPShops.TryGet(product.GroupId, out var taken))
            player.IAPShops.UpdateData(taken = new IAPShopData { AccountId = player.Id, IAPId = product.GroupId });
        taken.Amount = player.IAPShops.GetBuyAmount(taken, product, player.Now) + 1;
        taken.LastBuyTime = player.Now;
        GetItemBoxData[] gifts = [];
        switch (product.Type)
        {
            case ProductType.Point:
                player.Coins.Point += (int)product.Parameter1;
                player.Coins.TotalPoint += (int)product.Parameter1;
                break;
            case ProductType.PeriodCard:
                // Whole days, so that it doesn't matter at what hour the player comes. A card that still runs has paid today.
                var isRunning = taken.ExpireTime > player.Now;
                taken.ExpireTime = (isRunning ? taken.ExpireTime : StartOfDay(player.Now)).AddDays(product.Parameter1);
                if (!isRunning)
                    GiveDaily(player, taken);
                break;
            case ProductType.GiftPackage:
                gifts = Rewards.All(settings.SpecialValues.Find(product.Parameter1));
                break;
        }
        var mail = Mail.Create(player, product.Name, "Thank you for practising to buy.", gifts);
        player.Mails.Add(mail);
        return mail;
    }

    /// <summary>What a period card pays for the day.</summary>
    public void GiveDaily(Player player, IAPShopData taken)
    {
        if (settings.IAPs.Find(taken.IAPId)?.FirstOrDefault() is not { Type: ProductType.PeriodCard } card || settings.Items.Find(card.Parameter2) is not { } item)
            return;
        taken.GetDailyGiftTime = player.Now;
        var text = IAPSetting.GetPeriodCardDailyMailContent("{1} {0} for {2}.", item.ItemName, card.Parameter3, StartOfDay(player.Now));
        Mail.Send(player, card.Name, text, Rewards.Item(item.Id, card.Parameter3));
    }

    public DateTime StartOfDay(DateTime time) => Settings.GetNextDailyRefreshTime(time, settings.DefaultRefreshTime).AddDays(-1);
}

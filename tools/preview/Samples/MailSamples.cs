/*
 * Shows the mail window over the main scene with a box of invented mails. Go loads whatever Mails
 * returns into MailManager and then starts the routine that creates the window, so the mails are
 * there before it is. Subclasses only replace Mails, and New builds each entry.
 */
using Assets.Modules.Mails;
using GameCore;
using GameCore.MailsGameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Social;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

internal class MailBoxSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        GData.Instance.GetRequiredService<MailManager>().LoadData(Mails);
        screen.StartRoutine(MailWnd.Create(screen.StatusAreaWnd));
    }

    /// <summary>
    /// Mixes mails with and without a gift, a long text and an empty one.
    /// </summary>
    protected virtual MailData[] Mails =>
    [
        New("Welcome to Lanternfall", "Marigold packed a few things for the road. Come by for supper when you are back.", 2, 5000),
        New("A word from the harbour", "The ships sail again tomorrow. Nobody knows who lit the lighthouse."),
        New("The season has ended", "Your monsters fought well. The arena sends its thanks, and what is due to you and to every one of them, down to the last paw.", 20, 3),
        New("Daily supper", "", 21, 1),
    ];

    /// <summary>
    /// A negative gift means no gift, and count is then ignored. Otherwise gift is a position in
    /// the settings' items and not an id: 20 with count 3 attaches three of the twenty-first item.
    /// A position past the end throws. All mails get the same age of two days.
    /// </summary>
    protected static MailData New(string title, string content, int gift = -1, uint count = 0) => new()
    {
        Id = Guid.NewGuid(),
        Title = title,
        Content = content,
        CreateTime = SamplePlayer.Now.AddDays(-2),
        MailGifts = gift < 0 ? [] :
        [
            new MailGiftData
            {
                giftType = (byte)MailGiftData.GiftType.Item,
                TargetSettingId = GData.Instance.GetRequiredService<GameSettingContext>().Items.ElementAt(gift).Id,
                TargetValue = count,
            },
        ],
    };
}

/// <summary>As long as what the server writes can get.</summary>
internal sealed class LongMailSample : MailBoxSample
{
    /// <summary>
    /// The no-break spaces keep each count on the same line as the name before it. Only the first
    /// mail has a gift.
    /// </summary>
    protected override MailData[] Mails =>
    [
        New("Rewards you had not claimed", "You had finished: Set Out, On the Road, Home Ground, Practice, Sharpen Up, Bedtime Stories, Treats, Cheers from the Stands, 3 quests of the day, 5 quests of the day, 7 quests of the day.", 1, 60),
        New("In case you missed it", "You have summoned Odile; keepsakes of Marigold\u00A0×10, Linnet\u00A0×30, Rowan\u00A0×10, Marin\u00A0×10, Mirabel\u00A0×10, Cassian\u00A0×30, Celeste\u00A0×10, Florian\u00A0×10, Saffron\u00A0×10."),
        New("In case you missed it", "You have swept \"Under the Merry Lantern\". Fine Silk\u00A0×12, Steel Ingot\u00A0×14, Glimmer Ore\u00A0×11, Strong Leather\u00A0×10, Practice Scroll\u00A0×22, Travel Diary\u00A0×18, Slice of Light\u00A0×10, Gold\u00A0×12800"),
    ];
}

internal sealed class EmptyMailBoxSample : MailBoxSample
{
    protected override MailData[] Mails => [];
}

/*
 * Lets the leader edit four things of the guild and send each by its own button. SetData brings in
 * the guild's record, and Fill puts it only into fields that the leader has not touched, judging
 * by _shown. The IsEdit properties compare the fields with the record, and Unsaved turns them into
 * questions to ask before the text is lost. Notice, invitation and join mode go out as guild
 * commands, while a new name is bought after a question that states its price.
 */
using GameCore;
using GameCore.GuildsGameCore;
using GameCore.ShopGameCore;
using Vyr.Engine;
using CmdType = GameCore.GuildsGameCore.GuildCmd.CmdType;

namespace GuildSpace;

/// <summary>Where the leader changes name, notice, invitation and who may join. Each is sent on its own.</summary>
public sealed class GuildSetPage : GuildPart
{
    private const uint PointString = 200;
    private const uint FeeTipString = 4049;
    private const uint CostString = 4056;
    private const uint UnsavedNameString = 4058;
    private const uint UnsavedRecruitString = 4059;
    private const uint UnsavedFreeJoinString = 4060;
    private const uint UnsavedAnnounceString = 4076;
    private const uint RenameString = 4113;
    private const uint NameTipString = 4114;

    [Wired] private InputField InputName = null!;
    [Wired] private InputField InputAnnounce = null!;
    [Wired] private InputField InputRecruit = null!;
    [Wired] private JoinModeChoice JoinMode = null!;
    [Wired] private Text NameTip = null!;
    [Wired] private Text NameCost = null!;
    [Wired] private Button NameBtn = null!;
    [Wired] private Button AnnounceBtn = null!;
    [Wired] private Button RecruitBtn = null!;
    [Wired] private Button FreeJoinBtn = null!;

    private GuildData? SelfGuild;
    private GuildMemberData? SelfMember;

    /// <summary>What the page last showed of the guild. Whatever differs from it was written by the leader.</summary>
    private (string Name, string Announce, string Recruit, bool IsFree)? _shown;

    /// <summary>
    /// An emptied name counts as a change, unlike an emptied notice or invitation below.
    /// </summary>
    public bool IsEditGuildName => Edited is { } guild && InputName.Text != guild.Name;

    public bool IsEditAnnounce => Edited is { } guild && InputAnnounce.Text != guild.pAnnounce && InputAnnounce.Text != "";

    public bool IsEditRecruit => Edited is { } guild && InputRecruit.Text != guild.Recruit && InputRecruit.Text != "";

    public bool IsEditFreeJoin => Edited is { } guild && ChosenFlag != guild.Flag;

    /// <summary>A question for each thing that is changed and not saved.</summary>
    public IEnumerable<uint> Unsaved
    {
        // An iterator: each check runs only when the caller comes to it, against the fields as
        // they are then.
        get
        {
            if (IsEditFreeJoin)
                yield return UnsavedFreeJoinString;
            if (IsEditAnnounce)
                yield return UnsavedAnnounceString;
            if (IsEditRecruit)
                yield return UnsavedRecruitString;
            if (IsEditGuildName)
                yield return UnsavedNameString;
        }
    }

    /// <summary>
    /// The gate for the four IsEdit properties: null, and so nothing edited, when the page does not
    /// run, no record is set or the player is not the leader.
    /// </summary>
    private GuildData? Edited => IsRunning && SelfMember?.IsLeader() == true ? SelfGuild : null;

    private uint ChosenFlag => JoinMode.IsFree ? (uint)GuildData.GUILD_FLAG.FREE_JOIN : 0;

    private static ShopSetting? RenameProduct => Settings.Shops.Find((uint)ShopId.EditGuildName);

    public void SetData(GuildData? guild, GuildMemberData? self)
    {
        if (guild == null || self == null)
            return;
        (SelfGuild, SelfMember) = (guild, self);
        Fill((guild.Name, guild.pAnnounce, guild.Recruit, guild.IsFreeJoin()));
        NameTip.Content = $"{Settings.GetString(FeeTipString)} {Settings.GetString(NameTipString)}";
        // A missing product stops only the renaming: the price reads Error, and Rename ends with a
        // log entry before it asks anything.
        NameCost.Content = RenameProduct is { } product ? Settings.Strings.Format(CostString, product.Price) : "Error";
        if (RenameProduct == null)
            EngineLog.Warning("Edit Guild Name Shop is null.");
    }

    /// <summary>
    /// The texts stay in their fields, but without a record Edited is null and none of them counts
    /// as unsaved.
    /// </summary>
    public void Empty() => (SelfGuild, SelfMember) = (null, null);

    protected override void OnCreated()
    {
        NameBtn.Clicked = Rename;
        Listen(GuildManager.RecvEditGuildName, answer =>
        {
            // GuildWnd hears the same answer and tells the player the reason; here only the field
            // is seen to.
            if (answer.result != W2M_CheckEditGuildName.Result.Success && IsRunning)
                InputName.WriteAfterMessage();
        });
        AnnounceBtn.Clicked = () => SendText(CmdType.EditAnnounce, InputAnnounce.Text, SelfGuild?.pAnnounce);
        RecruitBtn.Clicked = () => SendText(CmdType.EditRecruit, InputRecruit.Text, SelfGuild?.Recruit);
        FreeJoinBtn.Clicked = () =>
        {
            if (SelfGuild != null)
                Send(new(CmdType.SetGuildFlag, SelfGuild.GID) { UintTarVal1 = ChosenFlag });
        };
    }

    /// <summary>
    /// Null makes the next Fill take all fields as untouched, so text left from an earlier visit is
    /// overwritten.
    /// </summary>
    protected override void OnEnabled() => _shown = null;

    /// <summary>Saving one thing, or news of the guild, must not wipe out what is written beside it.</summary>
    private void Fill((string Name, string Announce, string Recruit, bool IsFree) guild)
    {
        // Without _shown the fields are compared with themselves, and all give way. Otherwise,
        // with Ash shown last and Elm coming in, a name field that still reads Ash becomes Elm,
        // while one where Oak was typed keeps Oak.
        var shown = _shown ?? (InputName.Text, InputAnnounce.Text, InputRecruit.Text, JoinMode.IsFree);
        if (InputName.Text == shown.Name)
            InputName.Text = guild.Name;
        if (InputAnnounce.Text == shown.Announce)
            InputAnnounce.Text = guild.Announce;
        if (InputRecruit.Text == shown.Recruit)
            InputRecruit.Text = guild.Recruit;
        if (JoinMode.IsFree == shown.IsFree)
            JoinMode.IsFree = guild.IsFree;
        // Replaced as a whole, also where a field was kept: a typed Oak differs from Elm too and
        // survives the next call. Once Oak itself comes in as the guild's name, the field counts
        // as untouched again.
        _shown = guild;
    }

    private void SendText(CmdType type, string text, string? before)
    {
        // Text equal to the record is not sent.
        if (SelfGuild != null && text != before)
            Send(new(type, SelfGuild.GID) { StringVal = text });
    }

    private void Rename()
    {
        // As the server keeps it; what differs would seem not to be saved yet.
        var name = InputName.Text = NameText.Tidy(InputName.Text).Trim();
        // The tidied name is compared, so blanks around the old name do not lead to a purchase. An
        // empty name is not stopped here; GuildWnd has the words for the answer NameIsEmpty.
        if (SelfGuild is not { } guild || name == guild.Name)
            return;
        if (RenameProduct is not { } product)
        {
            EngineLog.Error("edit guild name shop is not exist");
            return;
        }

        // guild and name are captured now, so what is typed while the question is open does not
        // change what is bought.
        AlertYesNo.Create(
            null, Settings.Strings.Format(RenameString, $"{product.Price} {Settings.GetString(PointString)}"),
            okFunc: () => Ask<M2C_BuyShopProduct>(() => GuildManager.SendEditGuildName(guild.GID, name)));
    }
}

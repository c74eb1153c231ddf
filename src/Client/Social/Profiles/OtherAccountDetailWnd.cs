/*
 * Shows another player's profile from one account message and offers a private talk or a block.
 * Create wires the block button and hands the message to SetData, which fills the window and
 * starts its animation. The answers to blocking and unblocking come back through the chat
 * manager's events and end in Answered, which renews the button's caption or shows the failure.
 * Both ways out pass through Leave, so the closing animation is played for each.
 */
using System.Collections;
using Assets.Modules.Characters;
using Assets.Modules.SecretChat;
using ChatSpace;
using GameCore;
using GameCore.CharactersGameCore;
using GameCore.ChatsGameCore;
using GameCore.SecretChatGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace Vyr.Social;

/// <summary>What another player lets others see, with the ways to talk to them or to block them.</summary>
[Window("GUI/Account/OtherAccountDetailWnd")]
public sealed class OtherAccountDetailWnd : Popup
{
    private const uint NoGuildString = 3311;

    [Wired] private BackendAnim BackendAnimObj = null!;
    [Wired] private TweenAlpha HeroPicArea = null!;
    [Wired] private CommonHeroPicSet Portrait = null!;
    [Wired] private DigitImages LVNumObjAnchor = null!;
    [Wired] private Text NameValue = null!;
    [Wired] private Text CharaTalk = null!;
    [Wired] private ProfileLine TotalPowerValue = null!;
    [Wired] private ProfileLine NowGuildValue = null!;
    [Wired] private ProfileLine EasyModeSRankValue = null!;
    [Wired] private ProfileLine HardModeSRankValue = null!;
    [Wired] private ProfileLine ClearValue = null!;
    [Wired] private Button ReturnBtn = null!;
    [Wired] private Button SecretBtn = null!;
    [Wired] private Button BlackBtn = null!;

    private readonly Character m_Character = Service<Character>();
    private readonly SecretChatManager m_SecretChatManager = Service<SecretChatManager>();
    private CharacterData m_CharacterData = new();

    /// <summary>
    /// Asked anew from the manager at each read, so the caption and the next click follow the
    /// current state.
    /// </summary>
    private bool IsBlack => m_SecretChatManager.CheckIsBlack(m_Character.Id, m_CharacterData.Id);

    /// <param name="addOrDeleteBlack">Blocks the player (true), or lets them speak again.</param>
    /// <param name="showSecretBtn">Whether a private talk can begin here.</param>
    public static IEnumerator Create(SceneObject parent, M2C_GetAccountInfo info, Action<Guid, bool> addOrDeleteBlack, bool showSecretBtn) =>
        WindowHost.OpenAsync<OtherAccountDetailWnd>(parent, window =>
        {
            // Player and block state are read at the click, not here, so this can be wired before
            // SetData. Someone not blocked gives true, someone blocked gives false.
            window.BlackBtn.Clicked = () => addOrDeleteBlack(window.m_CharacterData.Id, !window.IsBlack);
            window.SecretBtn.Object.Active = showSecretBtn;
            window.SetData(info);
        });

    public override void Close() => Leave(null);

    protected override void OnCreated()
    {
        ReturnBtn.Clicked = Close;
        // The chat is opened by the action handed to Leave, not directly by the click.
        SecretBtn.Clicked = () => Leave(() => ChatWnd.Open(m_CharacterData.Id, m_CharacterData.Name));
        Listen(m_SecretChatManager.ReceiveAddSecretBlack, RecvAddSecretBlack);
        Listen(m_SecretChatManager.ReceiveDeleteSecretRelation, RecvDeleteSecretRelation);
    }

    private void Leave(Action? then)
    {
        BackendAnimObj.PlayAnim(false);
        // The argument selects the inherited overload, not the override above, which would call
        // Leave again.
        Close(then);
    }

    private void SetData(M2C_GetAccountInfo info)
    {
        // Has to come first, as the lines below and IsBlack read this field. The message must
        // carry character data.
        m_CharacterData = info.CharacterData!;
        BackendAnimObj.PlayAnim(true);
        // The fade-in is started from the ready callback. An unknown hero sets no portrait and
        // starts no fade.
        if (Settings.Heros.Find(m_CharacterData.SetHeroSettingId) is { } hero)
            Portrait.SetPic(hero, ready: () => HeroPicArea.ResetToPlay(), from: CommonHeroPicSet.FromType.OtherRecordDetail);
        LVNumObjAnchor.Show(m_CharacterData.Level);
        NameValue.Content = m_CharacterData.Name;
        CharaTalk.Content = m_CharacterData.Description;
        TotalPowerValue.Content = $"{info.TotalPower}";
        NowGuildValue.Content = info.GuildData?.Name ?? Settings.GetString(NoGuildString);
        // Missing stage data counts as an empty list and gives "0/total" for each share. Records
        // of unknown stages are skipped without a warning, as no handler is passed.
        var progress = StageProgress.Of(info.StageDatas ?? [], Settings);
        (EasyModeSRankValue.Content, HardModeSRankValue.Content, ClearValue.Content) = (progress.Easy, progress.Hard, progress.Cleared);
        BlockSet();
    }

    /// <summary>
    /// The caption names what a click would do, not the present state.
    /// </summary>
    private void BlockSet() => BlackBtn.Caption = Settings.GetString(IsBlack ? SharedStrings.Unblock : SharedStrings.Block);

    private void RecvAddSecretBlack(M2C_AddSecretBlack answer) => Answered((M2C_AddSecretBlack.Result)answer.result, M2C_AddSecretBlack.Result.Success);

    private void RecvDeleteSecretRelation(M2C_DeleteSecretRelation answer) =>
        Answered((M2C_DeleteSecretRelation.Result)answer.result, M2C_DeleteSecretRelation.Result.Success);

    /// <summary>
    /// The two answers have enums of their own, hence the common Enum type. Equals demands the same
    /// enum type as well as the same value, so both arguments must come from one message. A failure
    /// is shown by the name of its enum member.
    /// </summary>
    private void Answered(Enum result, Enum success)
    {
        if (result.Equals(success))
            BlockSet();
        else
            AlertMessage.Create($"{result}");
    }
}

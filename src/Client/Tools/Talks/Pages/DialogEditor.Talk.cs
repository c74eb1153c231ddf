using Assets.Modules.Dialog;
using GameCore.HerosGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Ui.Tabs;

namespace Vyr.Tools;

/// <remarks>The words of a step. They are rows of the game data; the page takes their ids and shows what they say.</remarks>
public sealed partial class DialogEditor
{
    private const string defaultName = "顯示發話人名稱", defaultVoice = "顯示使用語音", defaultContent = "顯示對話內容";
    private const string defaultMainTitle = "顯示主標題", defaultSubTitle = "顯示副標題";

    private static readonly Color PlaceholderGrey = new(0.2f, 0.2f, 0.2f);

    [Wired] private TabBox SubTalkTabBox = null!;
    [Wired] private SceneObject TalkComtent = null!, Option = null!, Narration = null!, HeroDebut = null!, TitleText = null!;
    [Wired] private InputField TalkId = null!, TalkSEID = null!, OptionTalkId = null!, OptionNextDialogId = null!, NarrationTalkId = null!;
    [Wired] private InputField HeroDebutTalkId = null!, SettingShowHeroID = null!, ShowHeroExpression = null!, MainTitle = null!;
    [Wired] private InputField NextDialogId = null!, NarrationNextDialogId = null!, HeroDebutNextDialogId = null!, TitleNextDialogId = null!;
    [Wired] private Text TalkName = null!, TalkVoice = null!, TalkText = null!, OptionTalkText = null!, NarrationTalkVoice = null!, NarrationTalkText = null!;
    [Wired] private Text HeroDebutTalkName = null!, HeroDebutTalkVoice = null!, HeroDebutTalkText = null!, MainTitleText = null!, SubTitleText = null!;
    [Wired] private Button TalkModeBtn = null!;
    [Wired] private ChoiceButtons TalkSELoopBtns = null!, NarrationPosBtn = null!, InFuncTypeBtns = null!;

    private TabbedPages<TalkDetailType> _talkPages = null!;

    public enum TalkDetailType { TalkComtent, Option1, Option2, Option3, Narration, HeroDebut, TitleText, None = 99 }

    private static void Quote(Text label, string? words, string placeholder) =>
        (label.Content, label.Color) = (words ?? placeholder, words == null ? PlaceholderGrey : Color.Black);

    /// <summary>Where the words of a line stand, it says so if there is no such line.</summary>
    private void QuoteWords(Text label, uint id, string placeholder)
    {
        Quote(label, LineOf(id)?.Content, placeholder);
        if (id != 0 && LineOf(id) == null)
            (label.Content, label.Color) = ($"{placeholder} (there is no line {id})".TrimStart(), StyleSheet.Current.ColorOf("bad"));
    }

    private void SetTalkBtnFunc()
    {
        _talkPages = new(
            SubTalkTabBox,
            [("對話內容", TalkComtent), ("對話選項1", Option), ("對話選項2", Option), ("對話選項3", Option), ("旁白", Narration), ("英雄登場", HeroDebut), ("標題文字", TitleText)],
            UpdateSubTalkOption);
        foreach (var box in new[] { NextDialogId, NarrationNextDialogId, HeroDebutNextDialogId, TitleNextDialogId })
            _stepForm.Number(box, step => ref step.uNextDialogId);
        _stepForm.Number(TalkId, step => ref step.uTalkSettingId);
        _stepForm.Flag(TalkModeBtn, step => ref step.bUseTalkMode);
        _stepForm.Words(TalkSEID, step => ref step.pTalkSEId);
        _stepForm.Flag(TalkSELoopBtns, step => ref step.bTalkSELoop);
        _stepForm.Number(OptionTalkId, step => ref OfOpenOption(ref step.uOption1TalkId, ref step.uOption2TalkId, ref step.uOption3TalkId));
        _stepForm.Number(OptionNextDialogId, step => ref OfOpenOption(ref step.uOption1NextDialogId, ref step.uOption2NextDialogId, ref step.uOption3NextDialogId));
        _stepForm.Number(NarrationTalkId, step => ref step.uNarrationSettingId, UpdateTalkArea);
        _stepForm.Flag(NarrationPosBtn, step => ref step.bNarrationPos, UpdateTalkArea);
        _stepForm.Number(HeroDebutTalkId, step => ref step.uShowHeroTalkId, UpdateTalkArea);
        _stepForm.Number(SettingShowHeroID, step => ref step.uShowHeroId, UpdateTalkArea);
        _stepForm.Number(ShowHeroExpression, step => ref step.cShowHeroExpression, UpdateShowHeroExpression);
        _stepForm.Number(MainTitle, step => ref step.uTitleSettingId, UpdateTalkArea);
        _stepForm.OneOrNone(InFuncTypeBtns, step => ref step.cInType);
        _stepForm.Shows(QuoteLines);
    }

    private void UpdateSubTalkOption(TalkDetailType page)
    {
        _talkPages.Open(page);
        _stepForm.Show();
    }

    private void UpdateTalkArea(DialogInfo step) => DialogWnd.PreviewTexts(step);

    private ref uint OfOpenOption(ref uint first, ref uint second, ref uint third) =>
        ref _talkPages.Current == TalkDetailType.Option3 ? ref third : ref _talkPages.Current == TalkDetailType.Option2 ? ref second : ref first;

    private void QuoteLines(DialogInfo step)
    {
        QuoteLine(step.uTalkSettingId, TalkName, TalkVoice, TalkText);
        QuoteLine(step.uNarrationSettingId, null, NarrationTalkVoice, NarrationTalkText);
        QuoteLine(step.uShowHeroTalkId, HeroDebutTalkName, HeroDebutTalkVoice, HeroDebutTalkText);
        QuoteWords(MainTitleText, step.uTitleSettingId, defaultMainTitle);
        Quote(SubTitleText, LineOf(step.uTitleSettingId)?.TalkName, defaultSubTitle);
        QuoteWords(OptionTalkText, OptionTalkId.ToUInt() ?? 0, "");
    }

    private void QuoteLine(uint id, Text? name, Text voice, Text content)
    {
        var line = LineOf(id);
        if (name != null)
            Quote(name, line?.TalkName, defaultName);
        Quote(voice, line?.VoicePack, defaultVoice);
        QuoteWords(content, id, defaultContent);
    }

    private DialogSetting? LineOf(uint id) => Settings.Dialog.Find(id);

    private void UpdateShowHeroExpression(DialogInfo step)
    {
        var refusal = step.uShowHeroId == 0 ? "尚未填入英雄編號 (type the hero's id first)"
            : Settings.Heros.Find(step.uShowHeroId) is not { } hero ? "無效的英雄編號 (no such hero)"
            : hero.ExpressionGroups.Length == 0 ? "該英雄編號無表情模組 (this hero has no faces)"
            : !HasExpression(hero, step.cShowHeroExpression) ? $"該英雄編號無{step.cShowHeroExpression}表情模組 (this hero has no such face)"
            : null;
        if (refusal != null)
        {
            step.cShowHeroExpression = 0;
            PrintLog(refusal, Red);
        }

        UpdateTalkArea(step);
    }

    private static bool HasExpression(HeroSetting hero, int expression) => hero.ExpressionGroups.Any(group => (int)group.ExpressType == expression);
}

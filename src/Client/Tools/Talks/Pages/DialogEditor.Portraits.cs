using Assets.Modules.Dialog;
using Vyr.Engine;
using Vyr.Ui.Tabs;

namespace Vyr.Tools;

/// <remarks>The portraits of a step. The stage shows how they stand; their motions are seen in the play test.</remarks>
public sealed partial class DialogEditor
{
    private const int DefaultDialogHeroNum = 10;

    [Wired] private TabBox SubPicTabBox = null!;
    [Wired] private CellGroup DialogInfoHeroObjList = null!;
    [Wired] private SceneObject HeroSet = null!, PosSort = null!, Expression = null!, DebutAction = null!, ReAction1 = null!, ReAction2 = null!, ExitAction = null!;
    [Wired] private Button AddDialogHeroBtn = null!, DeleteDialogHeroBtn = null!, BlockAlphaBtn = null!, HeroShadowBtn = null!;
    [Wired] private InputField HeroInfoId = null!, HeroGroupId = null!, HeroOffsetX = null!, HeroOffsetY = null!;
    [Wired] private InputField DebutSEId = null!, ReAction1SEId = null!, ReAction2SEId = null!, ExitSEId = null!;
    [Wired] private ChoiceButtons HeroPosTypeBtns = null!, HeroDepthBtns = null!, HeroReverseTypeBtns = null!, HeroExpressionButtons = null!;
    [Wired] private ChoiceButtons DebutFuncTypeBtns = null!, DebutSideTypeBtns = null!, ExitFuncTypeBtns = null!, ExitSideTypeBtns = null!;
    [Wired] private ChoiceButtons ReActionFuncTypeBtns = null!, ReActionHeroPosTypeBtns = null!;
    [Wired] private Text HeroDepth = null!;

    private TabbedPages<PicDetailType> _portraitPages = null!;
    private RecordForm<DialogHeroInfo> _portraitForm = null!;
    private DialogHeroInfo? _portrait;

    public enum PicDetailType { HeroSet, PosSort, Expression, DebutAction, ReAction1, ReAction2, ExitAction, None = 99 }

    private void SetPicBtnFunc()
    {
        _portraitPages = new(
            SubPicTabBox,
            [("英雄設定", HeroSet), ("位置排列", PosSort), ("表情顯示", Expression), ("登場動作", DebutAction), ("反應動作1", ReAction1), ("反應動作2", ReAction2), ("退場動作", ExitAction)],
            UpdateSubPicOption);
        (AddDialogHeroBtn.Clicked, DeleteDialogHeroBtn.Clicked) = (OnHeroPlusObj, OnHeroDeleteObj);

        var form = _portraitForm = new(() => _portrait);
        form.Number(HeroInfoId, hero => ref hero.uDialogHeroInfoId);
        form.Number(HeroGroupId, hero => ref hero.uDialogHeroId, UpdateDialogHeroGroupId);
        form.Flag(BlockAlphaBtn, hero => ref hero.bSetBlockAlpha, UpdateHeroList);
        form.Flag(HeroShadowBtn, hero => ref hero.bHeroShadow, UpdateHeroList);
        form.OneOf(HeroPosTypeBtns, hero => ref hero.cHeroPosType, UpdateHeroList);
        HeroDepthBtns.Clicked = command => form.Edit(hero => UpdateDepth(hero, command), UpdateHeroList);
        form.OneOrNone(HeroReverseTypeBtns, hero => ref hero.cHeroReverseType, UpdateHeroList);
        form.Number(HeroOffsetX, hero => ref hero.nOffsetX, UpdateHeroList);
        form.Number(HeroOffsetY, hero => ref hero.nOffsetY, UpdateHeroList);
        form.OneOf(HeroExpressionButtons, hero => ref hero.cHeroExpressionType, UpdateHeroList);
        form.OneOrNone(DebutFuncTypeBtns, hero => ref hero.cDebutFuncType);
        form.Flag(DebutSideTypeBtns, hero => ref hero.bDebutSideLeft);
        form.Words(DebutSEId, hero => ref hero.pDebutSEId);
        form.OneOrNone(ReActionFuncTypeBtns, hero => ref hero.cReActionFuncType);
        form.Words(ReAction1SEId, hero => ref hero.pDebutSEId);
        form.OneOf(ReActionHeroPosTypeBtns, hero => ref hero.cReActionHeroPosType);
        form.Words(ReAction2SEId, hero => ref hero.pReActionSEId);
        form.OneOrNone(ExitFuncTypeBtns, hero => ref hero.cExitFuncType);
        form.Flag(ExitSideTypeBtns, hero => ref hero.bExitSideLeft);
        form.Words(ExitSEId, hero => ref hero.pExitSEId);
        form.Shows(ShowPortrait);
    }

    private void UpdateSubPicOption(PicDetailType page) => _portraitPages.Open(_portrait == null ? PicDetailType.None : page);

    /// <summary>Selects a portrait; the page that is open stays.</summary>
    private void SetHeroEditor(DialogHeroInfo? portrait)
    {
        _portrait = portrait;
        _portraitForm.Show();
        UpdateSubPicOption(_portraitPages.Current == PicDetailType.None ? PicDetailType.HeroSet : _portraitPages.Current);
    }

    private void ShowPortrait(DialogHeroInfo shown)
    {
        DialogInfoHeroObjList.Show<DialogInfoHeroObj, DialogHeroInfo>(
            Step?.aDialogHeros ?? [], (row, portrait) => row.SetData(portrait, portrait == shown, () => SetHeroEditor(portrait)));
        HeroDepth.Content = $"{shown.nDepth}";
        if (Settings.Heros.Find(shown.uDialogHeroId) is not { } hero)
            return;
        foreach (var (expression, button) in HeroExpressionButtons.Buttons.Index())
            button.Object.Active = HasExpression(hero, expression);
    }

    private void OnHeroPlusObj()
    {
        if (LoadInfoInput.Text == "" || Step is not { aDialogHeros: { Count: < DefaultDialogHeroNum } portraits })
            return;
        var added = new DialogHeroInfo();
        // Two in the same slot would be played as one.
        while (portraits.Exists(other => other.uDialogHeroInfoId == added.uDialogHeroInfoId))
            added.uDialogHeroInfoId++;
        portraits.Add(added);
        SetHeroEditor(added);
        UpdateSubPicOption(PicDetailType.HeroSet);
        UpdateHeroList(added);
    }

    private void OnHeroDeleteObj()
    {
        if (_portrait is not { } gone)
            return;
        Step!.aDialogHeros.Remove(gone);
        SetHeroEditor(Step.aDialogHeros.LastOrDefault());
        UpdateHeroList(gone);
    }

    private void UpdateDialogHeroGroupId(DialogHeroInfo portrait)
    {
        if (Settings.Heros.Find(portrait.uDialogHeroId) == null)
        {
            PrintLog($"無此英雄編號：{portrait.uDialogHeroId} (no such hero)", Red);
            portrait.uDialogHeroId = 0;
        }

        UpdateHeroList(portrait);
    }

    /// <param name="command">To the front, one forward, to the back, one back.</param>
    private void UpdateDepth(DialogHeroInfo portrait, int command)
    {
        var (depth, front) = (portrait.nDepth, Step!.aDialogHeros.Count);
        portrait.nDepth = command switch
        {
            0 => front,
            1 when depth < front => depth + 1,
            2 => 0,
            3 when depth > 0 => depth - 1,
            _ => depth,
        };
    }

    private void UpdateHeroList(DialogHeroInfo changed) => DialogWnd.PreviewPortraits(Step!);
}

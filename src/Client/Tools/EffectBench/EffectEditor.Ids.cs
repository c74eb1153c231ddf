/*
 * Turns the digit rows of the bench into figures and a timeline, and keeps the last ids that
 * exist. SetUpIds fills the rows from the preferences, hooks up the handlers and runs them once,
 * so that pictures and buttons match the rows from the start. After that a changed row leads to
 * HeroIDChange or SkillIDChange, which look up the assets and set what may be clicked. The ID
 * strings, from which units are placed, follow a row only when its asset exists, so they can
 * differ from what the row shows.
 */
using Assets.Modules.Battle;
using Vyr.Engine;

namespace Vyr.Tools;

/// <remarks>The ids of the two figures and of the timeline. Those that exist are remembered.</remarks>
public sealed partial class EffectEditor
{
    private const string LeftKey = "Left_ID", RightKey = "Right_ID", FolderKey = "FOLDER_ID", SkillKey = "Skill_ID";
    private const string NotFoundText = "找不到檔案 ";

    [Wired] private DigitInputs LeftIDInputs = null!, RightIDInputs = null!, FolderIDInputs = null!, TimeLineIDInputs = null!;
    [Wired] private Button PinLeftHeroButton = null!, PinRightHeroButton = null!, PinTimelineButton = null!;
    [Wired] private Image m_LeftPic = null!, m_RightPic = null!;
    [Wired] private SceneObject m_LeftObj = null!, m_RightObj = null!;
    [Wired] private Text m_SkillName = null!;

    private string LeftIDString = "", RightIDString = "", FolderIDString = "", TimeLineIDString = "";

    /// <summary>
    /// The pin button's state holds the result of the last lookup, so whatever sets it also decides
    /// whether the timeline may be played.
    /// </summary>
    private bool IsTimeLineFound => PinTimelineButton.IsInteractable;

    private static uint NumberOf(string digits) => uint.TryParse(digits, out var number) ? number : 0;

    /// <summary>
    /// Leading zeros drop out: folder 0010005 and id 1000505 give 10005/1000505/1000505.
    /// </summary>
    private static string TimeLinePath(string folder, string id) => $"{NumberOf(folder)}/{NumberOf(id)}/{NumberOf(id)}";

    /// <summary>Whether the row names a figure.</summary>
    private static bool ShowFigure(DigitInputs row, string key, Button place, Button pin, Image picture, SceneObject solidMark)
    {
        var id = NumberOf(row.Text);
        var exists = place.IsInteractable = pin.IsInteractable = FigureAssets.Has(id);
        var front = FigureAssets.PictureOf(id, isBack: false);
        picture.SetImage(front, isResize: false);
        // Tells a figure that exists but has no front picture from one that is missing.
        solidMark.Active = exists && front == null;
        if (exists)
            Preferences.Set(key, row.Text);
        return exists;
    }

    private void SetUpIds()
    {
        LeftIDInputs.Text = LeftIDString = Preferences.GetText(LeftKey, "010005");
        RightIDInputs.Text = RightIDString = Preferences.GetText(RightKey, "030020");
        FolderIDInputs.Text = FolderIDString = Preferences.GetText(FolderKey, "0010005");
        TimeLineIDInputs.Text = TimeLineIDString = Preferences.GetText(SkillKey, "1000505");
        LeftIDInputs.Changed = RightIDInputs.Changed = HeroIDChange;
        (FolderIDInputs.Changed, TimeLineIDInputs.Changed) = (SkillIDChange, onTimeLineIDChanged);
        HeroIDChange();
        SkillIDChange();
    }

    private void HeroIDChange()
    {
        if (ShowFigure(LeftIDInputs, LeftKey, m_SetLeftUnitTOPlayer, PinLeftHeroButton, m_LeftPic, m_LeftObj))
            LeftIDString = LeftIDInputs.Text;
        if (ShowFigure(RightIDInputs, RightKey, m_SetRightUnitTOEnemy, PinRightHeroButton, m_RightPic, m_RightObj))
            RightIDString = RightIDInputs.Text;
    }

    private void SkillIDChange()
    {
        var path = TimeLineEditor.SkillFolder + TimeLinePath(FolderIDInputs.Text, TimeLineIDInputs.Text);
        // A file that exists but loads as null counts as not found.
        var isFound = PinTimelineButton.IsInteractable = Asset.Exists<Template>(path) && Asset.Load<Template>(path) != null;
        m_SkillName.Content = isFound ? "讀取成功" : NotFoundText + path;
        m_UseSKill.IsInteractable = isFound && m_UseSkillUnit != null;
        if (!isFound)
            return;
        // The folder keeps the row's width, so that it comes back into the same fields.
        (FolderIDString, TimeLineIDString) = (FolderIDInputs.Text, TimeLineIDInputs.Text);
        Preferences.Set(FolderKey, FolderIDString);
        Preferences.Set(SkillKey, TimeLineIDString);
    }

    private void onTimeLineIDChanged()
    {
        // The id without its last two digits names the folder: 1000505 gives 10005, which is put
        // at 2, as in the default folder 0010005.
        FolderIDInputs.Put(2, TimeLineIDInputs.Text[..^2]);
        SkillIDChange();
    }
}

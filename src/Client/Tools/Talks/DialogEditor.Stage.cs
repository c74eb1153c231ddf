/*
 * Builds the small game screen beside the pages and keeps it up to date. SetUpStage creates the
 * dialog window and the place lines once, and SetDialogWnd fills that window from a step. FitStage
 * runs on each update instead, because it follows the size of the room and a board that comes and
 * goes with the maps.
 */
using System.Numerics;
using Assets.Modules.Dialog;
using Vyr.Engine;
using Vyr.Story;

namespace Vyr.Tools;

/// <remarks>The stage: the player's whole screen, made small enough to stand beside the pages.</remarks>
public sealed partial class DialogEditor
{
    private const float ThinnerLine = 2;

    private static readonly Color Blue = new(0, 0, 1), Yellow = new(1, 0.9215686f, 0.0156863f);

    /// <summary>By the number of places from the middle.</summary>
    private static readonly Color[] LineColors = [Blue, Red, Blue, Red, Blue, Yellow, Yellow];

    [Wired] private Box StageRoom = null!, StageFrame = null!;
    [Wired] private SceneObject PreviewArea = null!, LinePrinterArea = null!, BusyNote = null!;
    [Wired] private Template LinePrinter = null!;
    [Wired] private Button PrintLineOnOffBtn = null!;

    /// <summary>Keeps the pointer from a board that can't be seen.</summary>
    [Wired] private SceneObject m_block = null!;

    public DialogWnd DialogWnd { get; private set; } = null!;

    private static void SetPos(HeroPosType posType, Image line)
    {
        line.Object.LocalPosition = new Vector3(DialogCharaSetObj.Places[(int)posType], 0, 0);
        // The distance from the middle picks the color, so one place off to either side gives
        // index 1, red. Seven entries allow a distance of 6 at most.
        line.Color = LineColors[Math.Abs((int)posType - (int)HeroPosType.Center)];
        if (posType != HeroPosType.Center)
            line.Box.SizeDelta -= new Vector2(ThinnerLine, 0);
    }

    private void SetUpStage()
    {
        DialogWnd = DialogWnd.CreatePreview(PreviewArea);
        foreach (var place in Enum.GetValues<HeroPosType>())
            SetPos(place, LinePrinter.Copy<Image>(LinePrinterArea));
        // The assignment flips the lines and hands their new state to Mark in one go.
        PrintLineOnOffBtn.Clicked = () => ChoiceButtons.Mark(PrintLineOnOffBtn, LinePrinterArea.Active = !LinePrinterArea.Active);
        ChoiceButtons.Mark(PrintLineOnOffBtn, LinePrinterArea.Active);
    }

    private void SetDialogWnd(DialogInfo step)
    {
        DialogWnd.SetZoom(step);
        DialogWnd.PreviewTexts(step);
        DialogWnd.PreviewPortraits(step);
        UpdateBackGround(step);
    }

    private void FitStage()
    {
        // The smaller ratio keeps the whole screen inside the room: a room of 960 x 720 and a
        // screen of 1920 x 1080 give 0.5 and 0.67, so 0.5 is taken.
        var share = Math.Min(StageRoom.Size.X / Screen.Size.X, StageRoom.Size.Y / Screen.Size.Y);
        (StageFrame.Size, StageFrame.Object.LocalScale) = (Screen.Size, new Vector3(share, share, 1));
        // Not for the moment in which figures change.
        BusyNote.Active = m_bIsLoading && m_battleBase is not { AllCells.Count: > 0 };
        if (m_battleBase is not { } board)
            return;
        m_block.Active = DialogWnd.BGBackPic.Object.Active;
        // A viewport is a share of the screen, so a corner at (0, 0) becomes (0.5, 0.5).
        var corner = Pointer.ToScreen(StageFrame.Object, StageFrame.Rect.Min) / Screen.Size + new Vector2(0.5f);
        board.m_BCamera.Viewport = new Rect(corner, new Vector2(share));
        board.m_BInfoCamera?.Viewport = board.m_BCamera.Viewport;
    }
}

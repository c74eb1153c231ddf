/*
 * Rotates banner pictures with two images: one rests in the centre while the other waits at the
 * left and slides in. Initialize must run first, since OnUpdate does nothing until Started is set.
 * UpdateData loads the banners and resets the cycle; OnUpdate then starts a slide, moves both
 * images by the elapsed time and calls Rest at the end. SelectIndex, LastChangeTime and _isSliding
 * carry the state between frames.
 */
using System.Numerics;
using Assets.Modules.Banners;
using GameCore.BannerGameCore;
using Vyr.Engine;

namespace Vyr.Hub;

/// <summary>A strip that shows one banner after the other, with a dot for each.</summary>
public sealed class MainBannerTip : GameComponent
{
    private const float ShownTime = 3;
    private const float MoveSpeed = 0.3f;
    private const float PictureWidth = 300;

    private static readonly Vector3 CenterPosition = Vector3.Zero;
    private static readonly Vector3 MoveOutEndPosition = new(310, 0, 0);
    private static readonly Vector3 MoveInStartPosition = new(-310, 0, 0);

    [Wired] private SceneObject HidePart = null!;
    [Wired] private Image ShowBannerPic = null!;
    [Wired] private Image ChangeBannerPic = null!;
    [Wired] private Button BannerClickBtn = null!;
    [Wired] private CellGroup PagePointParent = null!;

    private readonly List<MainBannerPagePoint> MainBannerPagePoints = [];
    private readonly LoadTextureManager _pictures = Service<LoadTextureManager>();
    private BannerData[] BannerDatas = [];
    private int SelectIndex;
    private double LastChangeTime;
    /// <summary>
    /// Keeps one delegate for FitPictures, so that loading a picture does not allocate a new one
    /// each time.
    /// </summary>
    private Action? _fit;
    private bool _isSliding;
    private bool Started;

    /// <summary>Gets the banner that was pressed.</summary>
    public Action<BannerData>? ClickAction { get; set; }

    public void Initialize()
    {
        BannerClickBtn.Clicked = ClickBanner;
        UpdateData();
        Started = true;
    }

    /// <summary>Looks for new banners and begins with the newest.</summary>
    public void UpdateData()
    {
        BannerDatas = [.. Service<BannerManager>().GetBanners().OrderByDescending(banner => banner.StartDate)];
        HidePart.Active = BannerDatas.Length > 0;
        // Rest reads BannerDatas[SelectIndex], so an empty list must leave here.
        if (BannerDatas.Length == 0)
            return;
        SelectIndex = 0;
        MainBannerPagePoints.Clear();
        // Collects the dots in banner order; Rest relies on a dot's index being its banner's
        // index.
        PagePointParent.Show<MainBannerPagePoint, BannerData>(BannerDatas, (dot, _) => MainBannerPagePoints.Add(dot));
        Rest();
        LastChangeTime = Clock.Time;
    }

    public void SetBannerShow(bool show) => HidePart.Active = show && BannerDatas.Length > 0;

    public void ClickBanner()
    {
        // False only when there are no banners. During a slide the index already names the
        // incoming banner, so a press reports that one.
        if (SelectIndex < BannerDatas.Length)
            ClickAction?.Invoke(BannerDatas[SelectIndex]);
    }

    // It turns for as long as the hub is open, so it makes no routine and no other garbage.
    protected override void OnUpdate()
    {
        if (!Started || BannerDatas.Length < 2)
            return;
        // Time counts from the start of the last slide, so after a 0.3 second slide a picture
        // rests for about 2.7 seconds.
        if (!_isSliding && Clock.Time - LastChangeTime >= ShownTime)
        {
            (_isSliding, LastChangeTime) = (true, Clock.Time);
            // Wraps at the end: with three banners the index goes 0, 1, 2, 0.
            SelectIndex = (SelectIndex + 1) % BannerDatas.Length;
            LoadPicture(ChangeBannerPic);
        }

        if (!_isSliding)
            return;
        // After 0.15 seconds the share is 0.5, which puts the old picture at 155 and the new one
        // at -155.
        var share = (float)(Clock.Time - LastChangeTime) / MoveSpeed;
        if (share < 1)
            PlacePictures(Vector3.Lerp(CenterPosition, MoveOutEndPosition, share), Vector3.Lerp(MoveInStartPosition, CenterPosition, share));
        else
            Rest();
    }

    private void Rest()
    {
        _isSliding = false;
        // The centre image takes over the picture that has just slid in, and the other goes back
        // to its start at the left.
        LoadPicture(ShowBannerPic);
        PlacePictures(CenterPosition, MoveInStartPosition);
        for (var i = 0; i < MainBannerPagePoints.Count; i++)
            MainBannerPagePoints[i].Select = i == SelectIndex;
    }

    private void LoadPicture(Image image) =>
        _pictures.SetImage(image, LoadTextureManager.BANNER_WND_PATH, BannerDatas[SelectIndex].BannerPic, _fit ??= FitPictures);

    private void FitPictures()
    {
        ShowBannerPic.FitWidth(PictureWidth);
        ChangeBannerPic.FitWidth(PictureWidth);
    }

    private void PlacePictures(Vector3 shown, Vector3 next)
    {
        ShowBannerPic.Object.LocalPosition = shown;
        ChangeBannerPic.Object.LocalPosition = next;
    }
}

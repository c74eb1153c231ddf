using System.Collections;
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

    private static readonly Vector3 CenterPosition = Vector3.Zero;
    private static readonly Vector3 MoveOutEndPosition = new(310, 0, 0);
    private static readonly Vector3 MoveInStartPosition = new(-310, 0, 0);

    [Wired] private SceneObject HidePart = null!;
    [Wired] private Image ShowBannerPic = null!;
    [Wired] private Image ChangeBannerPic = null!;
    [Wired] private Button BannerClickBtn = null!;
    [Wired] private CellGroup PagePointParent = null!;

    private BannerData[] BannerDatas = [];
    private int SelectIndex;
    private double LastChangeTime;
    private Routine? _slide;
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
        _slide?.Stop();
        HidePart.Active = BannerDatas.Length > 0;
        if (BannerDatas.Length == 0)
            return;
        SelectIndex = 0;
        LoadPicture(ShowBannerPic);
        ShowDots();
        PlacePictures(CenterPosition, MoveInStartPosition);
        LastChangeTime = Clock.Time;
    }

    public void SetBannerShow(bool show) => HidePart.Active = show && BannerDatas.Length > 0;

    public void ClickBanner()
    {
        if (SelectIndex < BannerDatas.Length)
            ClickAction?.Invoke(BannerDatas[SelectIndex]);
    }

    protected override void OnUpdate()
    {
        if (!Started || Clock.Time - LastChangeTime < ShownTime || _slide is { IsRunning: true })
            return;
        LastChangeTime = Clock.Time;
        if (BannerDatas.Length > 1)
            _slide = StartRoutine(Slide());
    }

    private IEnumerator Slide()
    {
        SelectIndex = (SelectIndex + 1) % BannerDatas.Length;
        LoadPicture(ChangeBannerPic);
        for (float time = 0; time < MoveSpeed; time += Clock.Delta)
        {
            var share = time / MoveSpeed;
            PlacePictures(Vector3.Lerp(CenterPosition, MoveOutEndPosition, share), Vector3.Lerp(MoveInStartPosition, CenterPosition, share));
            yield return null;
        }

        LoadPicture(ShowBannerPic);
        ShowDots();
        PlacePictures(CenterPosition, MoveInStartPosition);
    }

    private void LoadPicture(Image image) => Service<LoadTextureManager>()
        .SetImage(image, LoadTextureManager.BANNER_WND_PATH, BannerDatas[SelectIndex].BannerPic);

    private void PlacePictures(Vector3 shown, Vector3 next)
    {
        ShowBannerPic.Object.LocalPosition = shown;
        ChangeBannerPic.Object.LocalPosition = next;
    }

    private void ShowDots() => PagePointParent.Show<MainBannerPagePoint, BannerData>(
        BannerDatas, (dot, banner) => dot.Select = banner == BannerDatas[SelectIndex]);
}

using System.Collections;
using System.Globalization;
using GameCore.DrawCardGameCore;
using GameCore.HerosGameCore;
using Vyr.Engine;

namespace DrawCardSpace;

// The draws to choose from, and what is told about the chosen one.
public sealed partial class DrawCardWnd
{
    /// <summary>A draw that stays longer than this counts as lasting.</summary>
    private const int LastingDays = 365;

    [Wired] private ListView Scroller = null!;
    [Wired("VideoObj")] private SceneObject m_VideoObj = null!;
    [Wired] private VideoPlayer m_VideoPlayer = null!;
    [Wired] private SceneObject VideoLayout = null!;
    [Wired] private Text DrawCardPreiod = null!;
    [Wired] private SceneObject DrawCardPreiodArea = null!;
    [Wired] private Button ShowPickHeroBtn = null!;

    private VideoLoadCollection LoadCollection = new();
    private Routine? _loadingVideo;
    private Template? _video;

    /// <summary>Raised with the draw that was chosen.</summary>
    public event Action<DrawCardData>? UpdateTabSelect;

    public List<DrawCardData> DrawCardDataList { get; private set; } = [];

    /// <summary>The chosen draw; none while there is no draw.</summary>
    public DrawCardData? TargetDrawData { get; private set; }

    /// <summary>The heroes that the chosen draw promises.</summary>
    public List<HeroSetting> PickUpheroDatas { get; private set; } = [];

    /// <summary>The draw that the window was opened for; 0 for none.</summary>
    private int DefaultGroup { get; set; }

    /// <summary>Lists the draws anew and keeps the chosen one, if it is still there.</summary>
    public void UpdatePage()
    {
        DrawCardDataList = [.. DrawCardManager.GetDrawCards().Where(draw => CheckHaveShop(Settings, ShopManager, draw))];
        TargetDrawData = Find(TargetDrawData?.UniqueId) ?? Find(DefaultGroup) ?? DrawCardDataList.FirstOrDefault();
        Scroller.Refresh<DrawCardGroupObj>(DrawCardDataList.Count, (cell, index) => cell.SetData(DrawCardDataList[index], this));
        SetDrawPoolDetail();

        DrawCardData? Find(long? id) => DrawCardDataList.Find(draw => draw.UniqueId == id);
    }

    public void SetDrawPoolDetail()
    {
        UpdateDetail();
        UpdateDrawPrice();
    }

    public void ClickDrawCardTab(DrawCardData draw)
    {
        if (AnimationLock)
            return;
        TargetDrawData = draw;
        UpdateTabSelect?.Invoke(draw);
        SetDrawPoolDetail();
    }

    /// <summary>Whether a draw has no end that players need to know of.</summary>
    internal static bool IsLasting(DrawCardData draw, DateTime now) => draw.EndTime.Year == 1 || (draw.EndTime - now).Days > LastingDays;

    private void UpdateDetail()
    {
        _loadingVideo?.Stop();
        if (TargetDrawData is not { } draw)
            return;
        _loadingVideo = StartRoutine(ShowVideo(draw));
        UpdateDrawHero(draw);
        ShowPickHeroBtn.Object.Active = PickUpheroDatas.Count > 0;
        DrawCardPreiodArea.Active = !IsLasting(draw, Now);
        DrawCardPreiod.Content = string.Format(CultureInfo.InvariantCulture, "{0:yyyy/MM/dd} - {1:yyyy/MM/dd}", draw.StartTime, draw.EndTime);
    }

    private IEnumerator ShowVideo(DrawCardData draw)
    {
        yield return LoadCollection.Load(draw);
        (m_VideoPlayer.Clip, var video) = LoadCollection[draw];
        if (video == _video)
            yield break;
        _video = video;
        VideoLayout.DestroyChildren();
        video?.Copy(VideoLayout);
    }

    private void UpdateDrawHero(DrawCardData draw) =>
        PickUpheroDatas =
        [
            .. new[] { draw.GroupId, draw.AddGroupId }.SelectMany(group => Settings.DrawCard.Find(group) ?? [])
                .Where(row => row.IsMainPush).OrderBy(row => row.Order)
                .Select(row => Settings.Heros.Find(row.HeroXid)).OfType<HeroSetting>().Distinct(),
        ];
}

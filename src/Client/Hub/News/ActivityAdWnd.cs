using System.Collections;
using Assets.Modules.ActivityAds;
using Assets.Modules.Characters;
using GameCore.ActivityAdGameCore;
using Vyr.Engine;

namespace Assets.GUI.ActivityAds;

/// <summary>Pictures of what goes on in the game, to leaf through after the login. A player can have peace for the day.</summary>
[Window("GUI/ActivityAds/ActivityAdWnd", StandsAlone = true)]
public sealed class ActivityAdWnd : Popup
{
    private const float PictureWidth = 960;
    private const string PrefKeyPrefix_MuteExpire = "ActivityAd_MuteExpire_";

    [Wired] private Image Picture = null!;
    [Wired] private Button LeftBtn = null!;
    [Wired] private Button RightBtn = null!;
    [Wired] private Text PageText = null!;
    [Wired] private Toggle NotTodayBtn = null!;
    [Wired] private Button OKBtn = null!;

    private ActivityAdData[] ActivityAds = [];
    private int ActivityAdIndex;

    /// <summary>For whoever works on the layout, on the content's own files: shows the adverts in spite of "not today".</summary>
    public bool ClearMuteExpire { get; set; }

    /// <summary>The day from which the player wants to see adverts again, kept for each account.</summary>
    private static string PrefKey_MuteExpire => PrefKeyPrefix_MuteExpire + Service<Character>().AccountName;

    private static int Today => Service<ServerTimeManager>().ClampToDayTicks();

    private static bool IsMuted => Today < Preferences.GetInt(PrefKey_MuteExpire);

    private static bool IsBeingMade => Service<ServerOption>().AssetLoaderSource == Vyr.Net.AssetSource.AssetDatabase;

    /// <summary>Shows the adverts, if there are any to show, and goes on when the player has seen them.</summary>
    public static IEnumerator Create(SceneObject? parent, Action? action)
    {
        ActivityAdData[] ads = [.. Service<ActivityAdManager>().GetActivityAds()];
        if (ads.Length > 0 && (!IsMuted || IsBeingMade))
        {
            yield return WindowHost.OpenAsync<ActivityAdWnd>(parent, window => window.Begin(ads));
            yield return Wait.While(() => WindowHost.Find<ActivityAdWnd>() != null);
        }

        action?.Invoke();
    }

    protected override void OnCreated()
    {
        LeftBtn.Clicked = () => SetIndex(ActivityAdIndex - 1);
        RightBtn.Clicked = () => SetIndex(ActivityAdIndex + 1);
        OKBtn.Clicked = Close;
        NotTodayBtn.Changed = Mute;
    }

    private void Begin(ActivityAdData[] ads)
    {
        if (ClearMuteExpire && IsBeingMade)
        {
            Preferences.Delete(PrefKey_MuteExpire);
            EngineLog.Warning($"{nameof(ActivityAdWnd)}.{nameof(Create)} clear mute expire.");
        }

        if (IsMuted)
        {
            Object.Destroy();
            return;
        }

        ActivityAds = ads;
        SetIndex(0);
        PlaySound("system/tip_information");
    }

    private void SetIndex(int index)
    {
        ActivityAdIndex = index;
        PageText.Content = $"{index + 1}/{ActivityAds.Length}";
        LeftBtn.Object.Active = index > 0;
        RightBtn.Object.Active = index + 1 < ActivityAds.Length;
        Service<LoadTextureManager>()
            .SetImage(Picture, LoadTextureManager.ACTIVITY_AD_WND_PATH, ActivityAds[index].AdPic, () => Picture.FitWidth(PictureWidth));
    }

    private static void Mute(bool isOn)
    {
        Preferences.Set(PrefKey_MuteExpire, isOn ? Today + 1 : 0);
        // It must hold however the game ends.
        Preferences.Flush();
    }
}

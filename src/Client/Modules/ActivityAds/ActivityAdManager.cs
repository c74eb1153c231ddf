/*
 * Holds the ads the server sent, one per UniqueId, and reports when the login's list has arrived.
 */
using Assets.Modules.Characters;
using GameCore.ActivityAdGameCore;

namespace Assets.Modules.ActivityAds;

[AutoInject]
public class ActivityAdManager : ILoginDataWaitable
{
    private readonly Dictionary<long, ActivityAdData> ActivityAds = [];

    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public void LoadData(IEnumerable<ActivityAdData?>? ads)
    {
        // A load replaces everything, while an update only adds or overwrites; a null list
        // therefore leaves no ads but still counts as ready.
        ActivityAds.Clear();
        UpdateActivityAd(ads);
        LoginDataReady = true;
    }

    public void UpdateActivityAd(IEnumerable<ActivityAdData?>? ads)
    {
        foreach (var ad in ads ?? [])
            UpdateActivityAd(ad);
    }

    public void UpdateActivityAd(ActivityAdData? ad)
    {
        if (ad != null)
            ActivityAds[ad.UniqueId] = ad;
    }

    /// <summary>
    /// Lowest Order first; UniqueId settles ties.
    /// </summary>
    public IEnumerable<ActivityAdData> GetActivityAds() => ActivityAds.Values.OrderBy(ad => ad.Order).ThenBy(ad => ad.UniqueId);
}

/*
 * Works out AP and BP on demand from a stored full-again moment plus extra points, so no timer has
 * to add points. Reading goes through GetNow and GetMissing, spending and refilling through
 * Change, which moves the moment or the extra points. A record must be loaded first, and callers
 * pass the current time.
 */
namespace GameCore.FatigueGameCore;

/// <summary>
/// Computes stamina from the moments at which it is full again. A point counts once its whole recovery period has passed.
/// </summary>
public class FatigueManagerBase(GameSettingContext settings) : IFatigueManagerBase
{
    private const float DefaultRecoverMinutes = 6;
    private const float BPRecoverMinutes = 10;
    private const int DefaultMaxAP = 20;
    private const int MaxBP = 10;

    private FatigueData? m_FatigueData;

    public GameSettingContext Settings { get; } = settings;

    /// <summary>Read anew each time, since managers are made before the game data is loaded.</summary>
    public float Minute_Recover_AP_Time =>
        Settings.TryGetSysVal(SysValSetting.ID.ApRecoveryTime, out float minutes) && minutes > 0 ? minutes : DefaultRecoverMinutes;

    /// <summary>
    /// Accepts null, unlike LoadFatigueData; the calculations then throw through Loaded. They read
    /// this property and not the field, so an override takes effect everywhere.
    /// </summary>
    public virtual FatigueData? Data
    {
        get => m_FatigueData;
        set => m_FatigueData = value;
    }

    private FatigueData Loaded => Data ?? throw new InvalidOperationException("The stamina record has not been loaded.");

    public virtual void LoadFatigueData(FatigueData? fatigueData)
    {
        ArgumentNullException.ThrowIfNull(fatigueData);
        Data = fatigueData;
    }

    public virtual int GetNowAP(DateTime now, int maxAP) => GetNow(now, maxAP, Loaded.APTime, Minute_Recover_AP_Time, Loaded.ExtraAP);

    /// <summary>
    /// Falls back to 20 for a level without an entry.
    /// </summary>
    public virtual int GetMaxAP(int level) => Settings.Exps.Find((uint)level)?.ApLimit ?? DefaultMaxAP;

    public virtual int GetNowBP(DateTime now) => GetNow(now, GetMaxBP(), Loaded.BPTime, BPRecoverMinutes, Loaded.ExtraBP);

    public virtual int GetMaxBP() => MaxBP;

    public virtual bool APIsFull(DateTime now, int level) => GetNowAP(now, GetMaxAP(level)) >= GetMaxAP(level);

    /// <summary>
    /// Compares with a limit from the settings, not with the maximum of the level.
    /// </summary>
    public virtual bool IsAPRecoverMax(DateTime now, int level)
    {
        Settings.TryGetSysVal(SysValSetting.ID.ApRecoveryMax, out int most);
        return GetNowAP(now, GetMaxAP(level)) >= most;
    }

    /// <summary>Takes all or nothing.</summary>
    public bool TryCostAP(DateTime now, int maxAP, int cost)
    {
        // A negative cost is refused because Change would treat it as a refill. A cost of 0
        // succeeds and changes nothing.
        if (cost < 0 || GetNowAP(now, maxAP) < cost)
            return false;
        (Loaded.APTime, Loaded.ExtraAP) = Change(now, -cost, Loaded.APTime, Minute_Recover_AP_Time, Loaded.ExtraAP);
        return true;
    }

    public bool TryCostBP(DateTime now, int cost)
    {
        if (cost < 0 || GetNowBP(now) < cost)
            return false;
        (Loaded.BPTime, Loaded.ExtraBP) = Change(now, -cost, Loaded.BPTime, BPRecoverMinutes, Loaded.ExtraBP);
        return true;
    }

    /// <summary>Refills missing points first; the rest goes beyond the maximum.</summary>
    public void RecoverAP(DateTime now, int amount) =>
        (Loaded.APTime, Loaded.ExtraAP) = Change(now, Math.Max(amount, 0), Loaded.APTime, Minute_Recover_AP_Time, Loaded.ExtraAP);

    /// <summary>No point can be missing for longer than it takes to refill them all. Where one is, the clock was wrong, and nothing is missing.</summary>
    public void LimitRecovery(DateTime now, int maxAP)
    {
        // With 20 points at 6 minutes each, a full time more than 120 minutes ahead is set to now.
        Loaded.APTime = Limit(Loaded.APTime, maxAP * (double)Minute_Recover_AP_Time);
        Loaded.BPTime = Limit(Loaded.BPTime, MaxBP * (double)BPRecoverMinutes);

        DateTime Limit(DateTime fullTime, double refillMinutes) => fullTime > now.AddMinutes(refillMinutes) ? now : fullTime;
    }

    /// <summary>
    /// The sum is done in double, so large extra points cannot wrap before the clamp.
    /// </summary>
    private static int GetNow(DateTime now, int max, DateTime fullTime, float minutesPerPoint, int extra) =>
        (int)Math.Clamp(max - GetMissing(now, fullTime, minutesPerPoint) + extra, 0, int.MaxValue);

    /// <summary>
    /// Rounds up, so a point still in progress counts as missing: 13 minutes left at 6 per point
    /// gives 3 missing, and 17 of 20 present.
    /// </summary>
    private static double GetMissing(DateTime now, DateTime fullTime, float minutesPerPoint) =>
        now < fullTime ? Math.Ceiling((fullTime - now).TotalMinutes / minutesPerPoint) : 0;

    private static (DateTime FullTime, int Extra) Change(DateTime now, int change, DateTime fullTime, float minutesPerPoint, int extra)
    {
        if (change < 0)
        {
            // Extra points go first. With 5 extra and a cost of 8, the other 3 move the full time
            // 18 minutes later.
            var fromExtra = Math.Min(Math.Max(extra, 0), -change);
            // A full time in the past means nothing is missing, so the delay has to start from
            // now, or part of the cost would count as already refilled.
            var start = fullTime > now ? fullTime : now;
            return (fromExtra == -change ? fullTime : start.AddMinutes((-change - fromExtra) * (double)minutesPerPoint), extra - fromExtra);
        }
        // With 3 missing and 5 given, 3 move the full time back and 2 become extra. Moving by
        // whole periods keeps the progress of the current point.
        var refilled = (int)Math.Min(GetMissing(now, fullTime, minutesPerPoint), change);
        // Adds as long and caps, since an int sum could wrap to a negative amount.
        return (fullTime.AddMinutes(-refilled * (double)minutesPerPoint), (int)Math.Min((long)extra + change - refilled, int.MaxValue));
    }
}

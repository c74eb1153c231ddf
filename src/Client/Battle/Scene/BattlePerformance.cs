/*
 * Switches post-processing and water on and off, by hand through a panel or at once for certain
 * phone models. Hit counts calls in a static field and opens the panel below the battle window on
 * the sixteenth. The panel reads its starting state from the scene in OnStart, so it also shows
 * what TryIPhone7PlusOptimize changed before. After that the two properties follow its own toggles
 * only.
 */
using System.Text.RegularExpressions;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>A hidden panel for developers, which switches what may slow a battle down.</summary>
public sealed partial class BattlePerformance : Component
{
    private const string PanelPath = "Assets/Bundles/GUI/Battle/BattlePerformance";
    private const int HitsToOpen = 16;
    private const int LastSlowModel = 9;

    /// <summary>
    /// Static, so the count carries over from one battle window to the next until the panel's
    /// threshold resets it.
    /// </summary>
    private static byte HitCount;

    [Wired] private Button PostProcessBtn = null!;
    [Wired] private Button WaterBtn = null!;
    [Wired] private Button CloseBtn = null!;

    public bool EnablePPL { get; private set; } = true;

    public bool EnableWAT { get; private set; } = true;

    [GeneratedRegex(@"iPhone(?<main>\d+),(?<sub>\d+)")]
    private static partial Regex iPhoneModelPattern { get; }

    /// <summary>
    /// Evaluated anew on each use, so layers added since the last call are found, inactive ones
    /// included.
    /// </summary>
    private static IEnumerable<PostProcessLayer> PostProcessLayers => Scenes.AllRoots().SelectMany(root => root.GetAllBelow<PostProcessLayer>(includeInactive: true));

    private SceneObject? Map => Object.Scene.FindRoot(LoadVyrBattle.MapName);

    /// <summary>Takes the load off phones that are known to be slow.</summary>
    public static bool TryIPhone7PlusOptimize() => TryIPhone7PlusOptimize(AppInfo.DeviceModel);

    /// <inheritdoc cref="TryIPhone7PlusOptimize()"/>
    public static bool TryIPhone7PlusOptimize(string deviceModel)
    {
        // iPhone9,4 gives 9 and is slow; iPhone10,1 is not. A name without a match leaves the
        // group empty, which fails to parse and returns false.
        if (!uint.TryParse(iPhoneModelPattern.Match(deviceModel).Groups["main"].Value, out var main) || (byte)main > LastSlowModel)
            return false;
        EngineLog.Info($"Is iPhone7Plus Lower/ deviceModel: {deviceModel}");
        SetPostProcessing(false);
        EngineLog.Warning("Disable PostProcessLayer for iPhone7+ lower");
        return true;
    }

    /// <summary>Counts a hidden gesture. Enough of them open the panel, which goes with the window.</summary>
    public static void Hit(Component? battleWnd)
    {
        if (battleWnd.OrNone() is not { } window)
        {
            EngineLog.Warning($"{nameof(BattlePerformance)}.{nameof(Hit)} with BattleWnd not exist.");
        }
        else if (++HitCount >= HitsToOpen)
        {
            // Reset even if a panel is already open, so further hits start a new count instead of
            // opening a second one.
            HitCount = 0;
            if (window.Object.GetBelow<BattlePerformance>() == null)
                Layouts.Open<BattlePerformance>(PanelPath, window.Object);
        }
    }

    public void TogglePPL(bool newValue)
    {
        if (newValue == EnablePPL)
            return;
        SetPostProcessing(EnablePPL = newValue);
        ShowSwitches();
    }

    public void ToggleWAT(bool newValue)
    {
        if (newValue == EnableWAT)
            return;
        // Without a map the switch keeps its old state; a map without water only logs a warning
        // and the switch still flips.
        if (Map is not { } map)
        {
            EngineLog.Warning("水門控之失敗，找不到 'map' 根物件.");
            return;
        }

        var waters = WatersOf(map).ToList();
        if (waters.Count == 0)
            EngineLog.Warning("水門控之失敗，'map' 物件中沒有水體名稱子物件.");
        waters.ForEach(water => water.Active = newValue);
        EnableWAT = newValue;
        ShowSwitches();
    }

    protected override void OnStart()
    {
        // One enabled layer is enough to count as on, and none at all counts as off.
        EnablePPL = PostProcessLayers.Any(layer => layer.Enabled);
        // Without a map the water counts as on; with a map, at least one active water is needed.
        EnableWAT = Map is not { } map || WatersOf(map).Any(water => water.Active);
        PostProcessBtn.Clicked = () => TogglePPL(!EnablePPL);
        WaterBtn.Clicked = () => ToggleWAT(!EnableWAT);
        CloseBtn.Clicked = Object.Destroy;
        ShowSwitches();
    }

    private static void SetPostProcessing(bool isOn)
    {
        foreach (var layer in PostProcessLayers)
            layer.Enabled = isOn;
    }

    /// <summary>
    /// Searches the whole tree below the parent, also under children that match, but never tests
    /// the parent itself. Only the start of the name counts, in any case: Water_01 matches,
    /// lake_water does not.
    /// </summary>
    private static IEnumerable<SceneObject> WatersOf(SceneObject parent) => parent.Children
        .Where(child => child.Name.StartsWith("wave", StringComparison.OrdinalIgnoreCase) || child.Name.StartsWith("water", StringComparison.OrdinalIgnoreCase))
        .Concat(parent.Children.SelectMany(WatersOf));

    private void ShowSwitches()
    {
        PostProcessBtn.Caption = EnablePPL ? "[v] 後製" : "[_] 後製";
        WaterBtn.Caption = EnableWAT ? "[v] 水域" : "[_] 水域";
    }
}

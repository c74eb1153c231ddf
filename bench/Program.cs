using Bench.Balance;
using Bench.Battle;
using Bench.Drawing;
using Bench.Settings;
using Bench.Soak;
using Bench.Start;
using Bench.Wire;

// Each measurement compares two ways side by side in one run: a time alone says little on a shared machine.
var benches = new Dictionary<string, Action>
{
    ["wire"] = WireBench.Run,
    ["settings"] = SettingsBench.Run,
    ["draw"] = DrawBench.Run,
    ["start"] = StartBench.Run,
    ["battle"] = BattleBench.Run,
    ["soak"] = SoakBench.Run,
    ["balance"] = BalanceBench.Run,
};

if (args is [StartBench.EmptyWindowName])
{
    using var window = new EmptyWindow();
    window.Run();
    return 0;
}

if (args is [Workers.Name, var share, var count])
{
    BalanceBench.RunShare(int.Parse(share), int.Parse(count));
    return 0;
}

var chosen = args.Length > 0 ? args : [.. benches.Keys];
if (chosen.FirstOrDefault(name => !benches.ContainsKey(name)) is { } unknown)
{
    Console.Error.WriteLine($"No measurement '{unknown}'. There are: {string.Join(", ", benches.Keys)}");
    return 1;
}
foreach (var name in chosen)
    benches[name]();
return 0;

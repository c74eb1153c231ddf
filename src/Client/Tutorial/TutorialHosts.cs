/*
 * Tells which kind of window takes over a tutorial step or group, and finds that window in the
 * current scene. At the start of a group the overlay asks OfGroup whether a window will call for
 * the first step. On a press it asks OfStep and Find for the window to hand the step to; if Find
 * gives null, the overlay goes on to the next step itself.
 */
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Hub;

namespace Vyr.Tutorial;

/// <summary>Which window carries out which step. All other steps only tell something.</summary>
internal static class TutorialHosts
{
    /// <summary>
    /// The rows are flattened to one entry per step id. A host may have several rows, as Battle
    /// has, but an id may stand only once: ToDictionary throws on a second one.
    /// </summary>
    private static readonly Dictionary<uint, TutorialHost> HostsOfSteps = new (TutorialHost Host, uint[] Steps)[]
    {
        (TutorialHost.Battle, [108, 113, 115, 117, 118, 120, 123, 124, 125, 128, 129, 136, 137]),
        (TutorialHost.Battle, [202, 205, 207, 210, 211, 212, 213, 214, 221, 222, 226]),
        (TutorialHost.Battle, [312, 317, 329, 501, 521, 524, 525]),
        (TutorialHost.Battle, [10308, 10313, 10819, 10821]),
        (TutorialHost.MainScreen, [407, 420, 421, 617, 621, 810, 811, 1001]),
        (TutorialHost.MainScreen, [10108, 10120, 10208, 10219, 10226, 10401, 10402, 10516, 10601, 10613, 10710, 10801, 10815]),
        (TutorialHost.DrawCard, [412, 413]),
        (TutorialHost.Hero, [813, 823, 824]),
        (TutorialHost.Mail, [1006, 1008]),
        (TutorialHost.HistorySelect, [10521]),
        (TutorialHost.Pvp, [10816]),
        (TutorialHost.Warehouse, [11403]),
        (TutorialHost.Guild, [11803, 11805]),
    }.SelectMany(entry => entry.Steps, (entry, step) => (entry.Host, Step: step)).ToDictionary(entry => entry.Step, entry => entry.Host);

    public static IEnumerable<uint> Steps => HostsOfSteps.Keys;

    /// <summary>The window to which a group's first step is left.</summary>
    public static TutorialHost OfGroup(TutorialKind kind, uint group) => kind != TutorialKind.Main ? TutorialHost.None : (TutorialGroup)group switch
    {
        TutorialGroup.Battle1 or TutorialGroup.Battle2 or TutorialGroup.Battle3 or TutorialGroup.Battle4 or TutorialGroup.Battle5 => TutorialHost.Battle,
        TutorialGroup.Draw_Card or TutorialGroup.Continue_Login => TutorialHost.MainScreen,
        _ => TutorialHost.None,
    };

    /// <summary>
    /// An id without a row gives the enum's zero value, so None must stay first there: 412 gives
    /// DrawCard, 414 gives None.
    /// </summary>
    public static TutorialHost OfStep(uint step) => HostsOfSteps.GetValueOrDefault(step);

    /// <summary>The open window of the kind, if there is one.</summary>
    public static ITutorialHost? Find(TutorialHost kind) =>
        Scenes.Current.Roots.SelectMany(root => root.GetAllBelow<ITutorialHost>()).FirstOrDefault(host => host.TutorialHost == kind);
}

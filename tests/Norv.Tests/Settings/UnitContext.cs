/*
 * A small context with one keyed and one grouped table, which Load fills from documents held in
 * memory. Its counter shows whether a load ended with the call to OnLoadFinished.
 */
using Norv.Settings;

namespace Norv.Tests.Settings;

public class UnitContext(SettingContextOptions? options = null) : SettingContext(options ?? new())
{
    public int FinishedLoads { get; private set; }

    // Declared in another order than they are loaded in.
    public SettingDictionary<uint, Unit> Units { get; set; } = null!;
    public SettingGroup<uint, Prize> Prizes { get; set; } = null!;
    /// <summary>
    /// Has the type of a table but no setter, so loading and saving have to pass it over.
    /// </summary>
    public SettingDictionary<uint, Unit>? Backup => null;

    public override void OnLoadFinished() => FinishedLoads++;

    /// <summary>
    /// The text in more replaces the second unit file, which lets a test bring in a clashing row.
    /// The prize rows answer for any file name other than the two unit files.
    /// </summary>
    public static UnitContext Load(SettingContextOptions? options = null, string? more = null)
    {
        var context = new UnitContext(options);
        context.LoadFromXmlFiles(step => step.LoadXml(step.FileName switch
        {
            "unit.xml" => "<root><unit id='5' name='Ann' speed='1.5' kind='Archer' skills='1 2'><step x='1' y='-2'/><step x='3'/></unit><unit name='dropped'/></root>",
            "unit_more.xml" => more ?? "<root><unit id='1' name='Bob' kind='騎士'/></root>",
            _ => "<root><prize rank='2' item='7'/><prize rank='1' item='8'/><prize rank='2' item='9'/></root>",
        }));
        return context;
    }
}

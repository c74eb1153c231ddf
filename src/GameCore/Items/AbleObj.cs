/*
 * Reads four ability columns from XML and offers the filled ones as AllAbles. DoAddAbleValue has
 * to be called once the arrays are in place, since AllAbles stays empty until then.
 */
using System.Xml.Serialization;

namespace GameCore.ItemsGameCore;

/// <summary>Ability values that a feeding or gene-redraw item adds.</summary>
public class AbleObj
{
    public enum Able : byte
    {
        Hp = 0,
        Atk = 1,
        PhysicalDef = 2,
        MagicDef = 3,
    }

    [XmlAttribute("able_var_id")]
    public uint Id;

    /// <summary>
    /// As an XML attribute an array is a list split by spaces: "10 20" gives the two values 10 and
    /// 20.
    /// </summary>
    [XmlAttribute("add_hp")]
    public float[] AddHp = [];

    [XmlAttribute("add_atk")]
    public float[] AddAtk = [];

    [XmlAttribute("add_physical_def")]
    public float[] AddPhysicalDef = [];

    [XmlAttribute("add_magic_def")]
    public float[] AddMagicDef = [];

    /// <summary>The columns that hold values, in the order of <see cref="Able"/>.</summary>
    [XmlIgnore]
    public IReadOnlyList<(Able Able, float[] Values)> AllAbles { get; private set; } = [];

    public void DoAddAbleValue()
    {
        (Able Able, float[] Values)[] columns =
        [
            (Able.Hp, AddHp),
            (Able.Atk, AddAtk),
            (Able.PhysicalDef, AddPhysicalDef),
            (Able.MagicDef, AddMagicDef),
        ];
        // With only AddHp and AddMagicDef filled, the list holds Hp and then MagicDef, so its
        // index is not the Able number; read the Able of the pair instead.
        AllAbles = columns.Where(column => column.Values is { Length: > 0 }).ToArray();
        // The check covers the first two values of each column. Written as !(value >= 0) it also
        // refuses NaN, which value < 0 would let pass.
        if (AllAbles.Any(able => able.Values.Take(2).Any(value => !(value >= 0))))
            throw new ArgumentException($"able value can't is nagative number , id = {Id}");
    }
}

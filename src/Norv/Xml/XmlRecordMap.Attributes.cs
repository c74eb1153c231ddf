/*
 * Creates records and fills their attributes, at first by reflection and, once a type has proved
 * frequent, by a compiled setter. CreateRecord counts the records and makes the switch;
 * SetAttribute takes whichever way is ready. Both ways use the same index into Attributes, as
 * FindAttribute returns it, and a -1 must be sorted out before.
 */
using System.Linq.Expressions;

namespace Norv.Xml;

internal sealed partial class XmlRecordMap
{
    // Compiling takes as long as a few hundred rows by reflection; most tables are smaller and load sooner without it.
    private const int RecordsWorthCompiling = 300;

    private delegate void AttributeSetter(object record, int index, ReadOnlySpan<char> text);

    private int _records;
    private AttributeSetter? _setAttribute;

    public object CreateRecord()
    {
        // The equality lets the count trigger compiling just as it reaches 300. Value types stay
        // with reflection, because the compiled code would unbox a copy and its assignments would
        // miss the boxed record.
        if (++_records == RecordsWorthCompiling && !Type.IsValueType)
            _setAttribute = CompileSetAttribute();
        return Activator.CreateInstance(Type)!;
    }

    public void SetAttribute(object record, int index, ReadOnlySpan<char> text)
    {
        if (_setAttribute != null)
            _setAttribute(record, index, text);
        else
            Attributes[index].Set(record, Attributes[index].Text!.ParseObject(text));
    }

    private AttributeSetter CompileSetAttribute()
    {
        var record = Expression.Parameter(typeof(object), "record");
        var index = Expression.Parameter(typeof(int), "index");
        var text = Expression.Parameter(typeof(ReadOnlySpan<char>), "text");
        var typed = Expression.Variable(Type, "typed");
        // One case for each attribute, numbered by its place. The void type is needed because the
        // assignments have different types and the cases of a switch must agree. Parse is called
        // with its typed result, which spares the boxing of ParseObject.
        var cases = Attributes.Select((attribute, i) => Expression.SwitchCase(
            Expression.Block(
                typeof(void),
                Expression.Assign(
                    Expression.MakeMemberAccess(typed, attribute.Member),
                    Expression.Call(Expression.Constant(attribute.Text), nameof(XmlText<>.Parse), null, text))),
            Expression.Constant(i)));
        var body = Expression.Block(
            [typed],
            Expression.Assign(typed, Expression.Convert(record, Type)),
            Expression.Switch(index, cases.ToArray()));
        return Expression.Lambda<AttributeSetter>(body, record, index, text).Compile();
    }
}

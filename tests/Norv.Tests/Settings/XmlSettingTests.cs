/*
 * Checks the XML serializer by itself, without a context: which documents it takes or refuses, how
 * it reports errors, which encodings it reads and whether written rows come back the same. Unit is
 * the row type throughout. OnLoadFinished doesn't filter here, so units without an id stay in the
 * results.
 */
using System.Text;
using Norv.Settings;

namespace Norv.Tests.Settings;

public class XmlSettingTests
{
    [Theory]
    [InlineData("<root/>", "")]
    [InlineData("<?xml version='1.0'?>\n<!-- names --><root><!-- <unit/> --><unit name=\"a'b\"/>\n<other><unit name='c'/></other></root>", "a'b")]
    [InlineData("<root><unit name='&lt;&amp;&#65;&#x6587;&quot;'/></root>", "<&A文\"")]
    [InlineData("<root><unit name='a\r\n\tb\r\u2028'/></root>", "a  b \u2028")]
    [InlineData("<root><unit unknown='1' name = 'a' ><unknown>x<y/></unknown></unit><unit name='b'></unit></root>", "a,b")]
    public void Documents(string xml, string names) =>
        Assert.Equal(names, string.Join(',', new XmlSettingSerializer().ReadXml<Unit>(xml, "unit").Select(unit => unit.Name)));

    /// <summary>
    /// Malformed text, a wrong root name, values that don't fit the member and document type
    /// declarations must all end in the same exception type, so a caller needs to catch just one.
    /// The id -1 fails because Id is unsigned.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("<root>")]
    [InlineData("<root><unit></root>")]
    [InlineData("<root/><root/>")]
    [InlineData("<other/>")]
    [InlineData("<root><unit name='a' name2='b/></root>")]
    [InlineData("<root><unit name='&unknown;'/></root>")]
    [InlineData("<root><unit id='-1'/></root>")]
    [InlineData("<root><unit kind='Knave'/></root>")]
    [InlineData("<!DOCTYPE root [<!ENTITY a 'b'>]><root/>")]
    public void BadDocumentsAreRefused(string xml) =>
        Assert.Throws<InvalidOperationException>(() => new XmlSettingSerializer().ReadXml<Unit>(xml, "unit"));

    [Fact]
    public void AnErrorNamesItsPlace()
    {
        const string Line = "    <unit name='' id='x1' />";
        var error = Assert.Throws<InvalidOperationException>(() => new XmlSettingSerializer().ReadXml<Unit>($"<root>\r\n\r\n{Line}\r\n</root>", "unit"));
        Assert.Equal($"Load xml data to Unit type error occurred\nPosition: Line 3 Char 19\nAttribute: 'id'\nContent: \n{Line}", error.Message);
    }

    [Theory]
    [InlineData("utf-8")]
    [InlineData("utf-16")]
    [InlineData("utf-32")]
    public void AStreamIsReadInItsEncoding(string name)
    {
        var encoding = Encoding.GetEncoding(name);
        // The byte order mark goes in front, as in a file saved by an editor, and must not be
        // taken for text before the declaration.
        byte[] bytes = [.. encoding.Preamble, .. encoding.GetBytes($"<?xml version='1.0' encoding='{name}'?><root><unit name='騎士'/></root>")];
        Assert.Equal("騎士", Assert.Single(new XmlSettingSerializer().ReadFromStream<Unit>(new MemoryStream(bytes), "unit")).Name);
    }

    [Fact]
    public void ALetterOfAnotherEncodingIsToldWithItsLine()
    {
        // Latin-1 writes the é as the single byte E9. In UTF-8 that byte opens a longer sequence,
        // which the quote after it can't continue, so decoding fails.
        var stream = new MemoryStream(Encoding.Latin1.GetBytes("<root>\n<unit name='Ren\u00E9'/></root>"));
        var error = Assert.Throws<DecoderFallbackException>(() => new XmlSettingSerializer().ReadFromStream<Unit>(stream, "unit"));
        Assert.StartsWith("line 2: a letter can't be read.", error.Message);
    }

    [Fact]
    public void WhatIsWrittenIsReadBack()
    {
        // The line break and tab in the name have to be written as character references, since
        // plain ones would be read back as blanks. The second unit has only default values and
        // must still come back as a row.
        var units = new[] { new Unit { Id = 1, Name = "<\"'&\n\t文>", Speed = -0.1f, Skills = [3, 4], Steps = [new() { X = 5 }] }, new Unit() };
        var stream = new MemoryStream();
        new XmlSettingSerializer().WriteToStream(units, stream, "unit");

        stream.Position = 0;
        var copies = new XmlSettingSerializer().ReadFromStream<Unit>(stream, "unit");

        Assert.Equal(2, copies.Length);
        Assert.Equal((units[0].Name, -0.1f, 5), (copies[0].Name, copies[0].Speed, copies[0].Steps[0].X));
        Assert.Equal([3u, 4u], copies[0].Skills);
    }
}

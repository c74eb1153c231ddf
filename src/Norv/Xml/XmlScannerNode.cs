namespace Norv.Xml;

internal enum XmlScannerNode
{
    /// <summary>The document has ended.</summary>
    None,
    Start,
    Text,
    End,
}

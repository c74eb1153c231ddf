/*
 * Read from XML attributes, each entry pairs an expression with the names of its eye, mouth, brow
 * and special pictures.
 */
using System.Xml.Serialization;

namespace GameCore.HerosGameCore;

/// <summary>The pictures that make up one expression of a hero's portrait.</summary>
public class ExpressionGroup
{
    [XmlAttribute("expression_type")]
    public ExpressionType ExpressType;

    [XmlAttribute("isspine")]
    public Solution IsSpine;

    /// <summary>
    /// An absent attribute leaves an empty string, not null; the same goes for the other picture
    /// names.
    /// </summary>
    [XmlAttribute("eye_pic1")]
    public string EyePic1 = "";

    [XmlAttribute("eye_pic2")]
    public string EyePic2 = "";

    [XmlAttribute("mouth_pic1")]
    public string MouthPic1 = "";

    [XmlAttribute("mouth_pic2")]
    public string MouthPic2 = "";

    [XmlAttribute("brow_pic")]
    public string BrowPic = "";

    [XmlAttribute("special_pic1")]
    public string SpecialPic1 = "";

    [XmlAttribute("special_pic2")]
    public string SpecialPic2 = "";
}

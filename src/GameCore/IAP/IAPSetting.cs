using System.Globalization;
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.IAPGameCore;

/// <summary>A product of the catalogue; the rows of one group are the same product on different platforms.</summary>
[XmlSettingFile("iap.xml")]
public class IAPSetting : IGroupingSettingEntry<uint>
{
    [XmlAttribute("group_id")]
    public uint GroupId;

    [XmlAttribute("sale")]
    public Solution Sale;

    [XmlAttribute("order")]
    public uint Order;

    [XmlAttribute("before_stage")]
    public uint BeforeStage;

    [XmlAttribute("pop_pic")]
    public string PopPic = "";

    [XmlAttribute("platform")]
    public Platform PayPlatform;

    [XmlAttribute("pic")]
    public string Pic = "";

    [XmlAttribute("product_id")]
    public string ProductId = "";

    [XmlAttribute("name")]
    public string Name = "";

    [XmlAttribute("type")]
    public ProductType Type;

    /// <summary>Gift package: the special-value row that lists its contents.</summary>
    [XmlAttribute("parameter1")]
    public uint Parameter1;

    [XmlAttribute("parameter2")]
    public uint Parameter2;

    [XmlAttribute("parameter3")]
    public uint Parameter3;

    /// <summary>Period card: its group of system effects.</summary>
    [XmlAttribute("parameter4")]
    public uint Parameter4;

    [XmlAttribute("parameter5")]
    public uint Parameter5;

    /// <summary>Period card: how many days before its end it may be taken again.</summary>
    [XmlAttribute("parameter6")]
    public uint Parameter6;

    [XmlAttribute("string1")]
    public string String1 = "";

    [XmlAttribute("string2")]
    public string String2 = "";

    [XmlAttribute("price")]
    public uint Price;

    [XmlAttribute("limit_time_type")]
    public LimitTimeType LimitTime;

    [XmlAttribute("limit_amount")]
    public uint LimitAmount;

    [XmlAttribute("open_time")]
    public string OpenTime = "";

    [XmlAttribute("close_time")]
    public string CloseTime = "";

    [XmlAttribute("description")]
    public string Description = "";

    [XmlIgnore]
    public DateTime OpenDateTime { get; private set; }

    [XmlIgnore]
    public DateTime CloseDateTime { get; private set; }

    [XmlIgnore]
    public uint GroupKey => GroupId;

    public bool OnLoadFinished()
    {
        OpenDateTime = SaleTime.Parse(OpenTime);
        CloseDateTime = SaleTime.Parse(CloseTime);
        return GroupId != 0;
    }

    public bool IsSale(DateTime localTime) => Sale == Solution.YES && SaleTime.IsOpen(OpenDateTime, CloseDateTime, localTime);

    /// <summary>The text of the mail that brings a period card's daily gift.</summary>
    public static string GetPeriodCardDailyMailContent(string stringFormat, string itemName, uint itemAmount, DateTime nowTime) =>
        string.Format(CultureInfo.InvariantCulture, stringFormat, itemName, itemAmount, nowTime.ToString("yyyy/MM/dd", CultureInfo.InvariantCulture));
}

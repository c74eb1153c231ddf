/*
 * Describes one product of shop.xml: how it is listed, what it costs, what it gives, and when and
 * how often it can be bought. The attributes are filled first, then OnLoadFinished derives the
 * sale dates and a default amount from them. ShopPurchase reads the result to check, charge and
 * reward a purchase, and ShopManagerBase reads the limits.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.ShopGameCore;

/// <summary>A product that is paid with a currency of the game.</summary>
[XmlSettingFile("shop.xml")]
public class ShopSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("list_sort")]
    public uint ListSort;

    [XmlAttribute("pic_name")]
    public string PicName = "";

    [XmlAttribute("name")]
    public string ProductName = "";

    [XmlAttribute("backend_type")]
    public BackendType BackType;

    [XmlAttribute("product_type")]
    public ProductType Type;

    [XmlAttribute("shop_type")]
    public ShopType ShopType;

    [XmlAttribute("event_id")]
    public uint EventId;

    [XmlAttribute("currency_type")]
    public CurrencyType CoinType;

    /// <summary>
    /// The item taken as payment when CoinType is EventCoin; ShopPurchase.Pay ignores it for other
    /// currencies.
    /// </summary>
    [XmlAttribute("event_item_id")]
    public uint EventItemId;

    /// <summary>
    /// Price of one unit; Pay multiplies it by the number bought.
    /// </summary>
    [XmlAttribute("price")]
    public int Price;

    [XmlAttribute("effect_type")]
    public Effect EffectType;

    /// <summary>
    /// Its meaning follows EffectType: the item for GiveItem, the monster for GiveMonster, the
    /// amount of stamina for APRecover, the SpecialValues id for Package.
    /// </summary>
    [XmlAttribute("value1")]
    public uint Value1;

    /// <summary>
    /// The amount per unit for GiveItem; GetRewards doesn't read it for other effects.
    /// </summary>
    [XmlAttribute("value2")]
    public uint Value2;

    [XmlAttribute("normal_sale")]
    public Solution normal_sale;

    [XmlAttribute("tag_type")]
    public TagType TagType;

    /// <summary>The limit for players with a limit-raising system effect.</summary>
    [XmlAttribute("system_effect_num_limit")]
    public int SystemEffectLimitNum;

    /// <summary>Purchases per <see cref="LimitTime"/>; below 1 there is no limit.</summary>
    [XmlAttribute("num_limit")]
    public int LimitNum;

    [XmlAttribute("time_limit")]
    public LimitTimeType LimitTime;

    /// <summary>
    /// A stage that must be passed before buying; 0 asks for none.
    /// </summary>
    [XmlAttribute("before_stage")]
    public uint BeforeStage;

    [XmlAttribute("description")]
    public string Desc = "";

    [XmlAttribute("open_time")]
    public string OpenTime = "";

    [XmlAttribute("close_time")]
    public string CloseTime = "";

    /// <summary>
    /// Holds DateTime's default until OnLoadFinished runs, and so does CloseDateTime; a product not
    /// on normal sale counts as closed until then.
    /// </summary>
    [XmlIgnore]
    public DateTime OpenDateTime { get; private set; }

    [XmlIgnore]
    public DateTime CloseDateTime { get; private set; }

    [XmlIgnore]
    public uint Index => Id;

    /// <summary>
    /// Must run after the attributes are filled and before IsOpen is asked. It returns false for id
    /// 0.
    /// </summary>
    public bool OnLoadFinished()
    {
        OpenDateTime = SaleTime.Parse(OpenTime);
        CloseDateTime = SaleTime.Parse(CloseTime);
        // A GiveItem row without an amount gives one item per unit, so buying 3 gives 3 instead of
        // nothing.
        if (EffectType == Effect.GiveItem && Value2 == 0)
            Value2 = 1;
        return Id != 0;
    }

    /// <summary>Products on normal sale are always open; the others only between two dates.</summary>
    public bool IsOpen(DateTime now) => normal_sale == Solution.YES || (OpenDateTime <= now && now < CloseDateTime);
}

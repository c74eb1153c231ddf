/*
 * Describes one kind of item as a row of item.xml. After the fields are filled, OnLoadFinished
 * checks the row and prepares the able values of feed and gene items. ItemStacks, ItemTrade and
 * Rewards then read the stack limit, the price and the effect from it.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.ItemsGameCore;

[XmlSettingFile("item.xml")]
public class ItemSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("sort_num")]
    public uint SortNum;

    [XmlAttribute("pic_folder")]
    public string PicFloder = "";

    [XmlAttribute("pic_name")]
    public string PicName = "";

    [XmlAttribute("item_name")]
    public string ItemName = "";

    [XmlAttribute("item_type")]
    public ItemType ItemType;

    [XmlAttribute("rarity")]
    public ItemRarity Rarity;

    /// <summary>What one item sells for; 0 for an item that cannot be sold.</summary>
    [XmlAttribute("price")]
    public uint Price;

    [XmlAttribute("effect_type")]
    public ItemFunction ItemFunction;

    /// <summary>
    /// The amount given for stamina and currency items; for boxes, the id of the SpecialValues row
    /// to draw from.
    /// </summary>
    [XmlAttribute("effect_value1")]
    public uint FuncValue1;

    /// <summary>
    /// For boxes the number of draws, where Rewards.Use counts 0 as 1.
    /// </summary>
    [XmlAttribute("effect_value2")]
    public uint FuncValue2;

    /// <summary>
    /// The most items one stack holds; ItemStacks.Put takes 0 as no limit.
    /// </summary>
    [XmlAttribute("stack_num")]
    public uint StackNum;

    [XmlAttribute("stack_item")]
    public uint StackItemID;

    [XmlAttribute("item_desc")]
    public string ItemDesc = "";

    [XmlElement("able_var")]
    public AbleObj[] AbleObjs = [];

    /// <summary>
    /// An array in an attribute is a list separated by spaces: "3 7" gives [3, 7].
    /// </summary>
    [XmlAttribute("get_stage")]
    public uint[] GetStages = [];

    [XmlIgnore]
    public uint Index => Id;

    /// <summary>
    /// These are the functions that Rewards.Use has a reward for; it gives an empty list for
    /// others, so change both together.
    /// </summary>
    [XmlIgnore]
    public bool IsUseable => ItemFunction is ItemFunction.APRecover or ItemFunction.Money or ItemFunction.FreePoint
        or ItemFunction.TreasureBox or ItemFunction.SelectBox or ItemFunction.SoulCoin;

    [XmlIgnore]
    public bool IsSellable => Price != 0;

    public bool OnLoadFinished()
    {
        // Comes before the name check, so a row without an id or function may lack a name without
        // throwing.
        if (Id == 0 || ItemFunction == ItemFunction.None)
            return false;
        if (string.IsNullOrEmpty(ItemName))
            throw new ArgumentException($"{this}.{nameof(ItemName)} is empty.");
        if (ItemFunction is ItemFunction.MonsterFeed or ItemFunction.DrawGene)
            LoadAbles();
        return true;
    }

    private void LoadAbles()
    {
        if (AbleObjs is not { Length: > 0 })
            throw new ArgumentException($"{this}.{nameof(ItemName)}'s ableObjs is null");
        foreach (var ableObj in AbleObjs)
        {
            // Has to run before the check below, which looks at AllAbles. Only DrawGene items fail
            // on an empty list; MonsterFeed items pass.
            ableObj.DoAddAbleValue();
            if (ItemFunction == ItemFunction.DrawGene && ableObj.AllAbles.Count == 0)
                throw new ArgumentException($"able value error , id = {ableObj.Id}");
        }
    }

    public override string ToString() =>
        $"[Item#{Id} {new { ItemType, ItemName, Price, Rarity, ItemFunction, FuncValue1, FuncValue2 }}]";
}

/*
 * Loads single item rows and checks which are refused, by the text in the error, and that a
 * feeding item may carry an able_var without values.
 */
namespace GameCore.Tests.Economy;

public class ItemSettingTests
{
    [Theory]
    [InlineData("item_name='a' effect_type='魔物飼料'>", "'s ableObjs is null")]
    [InlineData("item_name='a' effect_type='基因洗鍊'><able_var able_var_id='4'/>", "able value error , id = 4")]
    [InlineData("item_name='a' effect_type='魔物飼料'><able_var able_var_id='4' add_atk='-1 5'/>", "able value can't is nagative number , id = 4")]
    [InlineData("effect_type='物品'>", ".ItemName is empty.")]
    public void ABrokenRowStopsTheLoad(string row, string message) =>
        Assert.Contains(message, Assert.ThrowsAny<Exception>(() => Load(row)).Message);

    [Fact]
    public void AFeedingItemNeedsNoValues() => Assert.Empty(Load("item_name='a' effect_type='魔物飼料'><able_var able_var_id='4'/>").AbleObjs[0].AllAbles);

    /// <summary>
    /// The row closes its own start tag, so a case can end it with '&gt;' or put able_var children
    /// before the closing tag.
    /// </summary>
    private static ItemsGameCore.ItemSetting Load(string row) => TestGameData.Load(("item.xml", $"<item id='5' {row}</item>")).Items.Find(5)!;
}

/*
 * Checks the message, question and reward prompts with the real layouts and a small string table.
 * The constructor adds the content folder as an asset source, and Dispose takes it out again.
 * Prompts are closed as a player would, by button or Enter key, and must then be gone.
 */
using Engine.Tests;
using GameCore.ItemsGameCore;
using Vyr.Engine;
using Vyr.Ui;

namespace Client.Tests.Ui;

public sealed class PromptTests : EngineTest
{
    private readonly ContentFolder content = new(ContentFolder.FindRoot()!);
    /// <summary>
    /// The message tests read two of these: 120 is the message, and 13 becomes the caption of its
    /// button.
    /// </summary>
    private readonly ClientModules game = new(
        ("string.xml", "<string id='13' text='Fine'/><string id='14' text='No'/><string id='120' text='Full'/>"));

    public PromptTests() => Asset.AddSource(content);

    [Fact]
    public void AMessageRunsItsActionAndGoes()
    {
        var pressed = 0;
        var prompt = AlertMessage.Create(120, 0, () => pressed++)!;
        Assert.Equal("Full", prompt.Object.Find("Message")!.Get<Text>()!.Content);
        var button = prompt.Object.GetBelow<Button>()!;
        Assert.Equal("Fine", button.Caption);
        Step(3);
        Player.Press(button);
        Assert.Equal(1, pressed);
        Assert.False(prompt.Alive());
    }

    [Fact]
    public void TheEnterKeyThatEndsATextPressesNoMessage()
    {
        var field = new SceneObject("Field").Add<InputField>();
        var prompt = AlertMessage.Create(120)!;
        // The field takes the keyboard after the prompt is open, so the first Enter has two
        // possible takers; it must end the writing and leave the prompt for the second.
        field.Write();
        Step(3);
        Player.Press(Key.Enter);
        Assert.True(prompt.Alive() && !field.IsWriting);
        Player.Press(Key.Enter);
        Assert.False(prompt.Alive());
    }

    [Theory]
    [InlineData("OKClickBtn", "yes")]
    [InlineData("CancelClickBtn", "no")]
    public void AQuestionRunsTheChosenActionOnly(string button, string expected)
    {
        var heard = "";
        var prompt = AlertYesNo.Create(new SceneObject("Parent").Add<Canvas>().Object, "Sure?", okFunc: () => heard += "yes", cancelFunc: () => heard += "no")!;
        // No red text was passed, so its object stays switched off.
        Assert.False(prompt.Object.Find("RedMessage")!.Active);
        Player.Press(prompt, button);
        Assert.Equal(expected, heard);
        Assert.False(prompt.Alive());
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(16, 4)]
    public void RewardsStandFiveARow(int count, int rows)
    {
        var list = Layouts.Open<AlertRewardList>("GUI/Common/AlertRewardList", new SceneObject("Parent").Add<Canvas>().Object);
        list.SetData([.. Enumerable.Range(0, count).Select(_ => new ItemData())]);
        // Rows are rounded up with a least number of three: 16 rewards at five a row need 4, none
        // still show 3 empty ones.
        Assert.Equal(rows, list.Object.GetBelow<ListView>(true)!.Count);
    }

    public override void Dispose()
    {
        Asset.RemoveSource(content);
        game.Dispose();
        base.Dispose();
    }
}

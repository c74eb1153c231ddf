/*
 * Shows the common prompts with sample texts and items: alerts, tips and reward lists. Each sample
 * starts the game's services in Prepare, and Fill then either sets data on the window it is given
 * or destroys that window and creates the prompt under the Canvas.
 */
using GameCore;
using GameCore.ItemsGameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

internal sealed class AlertMessageSample : ISample
{
    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window) => window.Get<AlertMessage>()!.SetData("Your party is full. Let a monster go, or make room in the stable.", "OK", null);
}

internal sealed class AlertYesNoSample : ISample
{
    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        // Create makes its own window, so the given one is removed to leave just one on the
        // screen.
        window.Destroy();
        AlertYesNo.Create(Scenes.Current.FindRoot("Canvas"), "Strengthen Rowan with three stews?", redText: "The stews will be gone.");
    }
}

internal sealed class SimpleTipObjSample : ISample
{
    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window) => window.Get<SimpleTipObj>()!.SetData("Copied.");
}

internal sealed class BaseTipObjSample : ISample
{
    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        window.Destroy();
        // Picks the first item with a description longer than 20 characters, so the tip has some
        // text to lay out. It throws if there is none.
        var item = GData.Instance.GetRequiredService<GameSettingContext>().Items.First(item => item.ItemDesc.Length > 20);
        // CreateItemTip returns a routine, which has to be started before it does its work.
        Routine.StartFree(BaseTipObj.CreateItemTip(Scenes.Current.FindRoot("Canvas")!, item, bLeft: true, null));
    }
}

internal class AlertRewardListSample : ISample
{
    public string Layout => "GUI/Common/AlertRewardList";

    /// <summary>
    /// An upper limit: fewer rewards are shown if the content has fewer items.
    /// </summary>
    protected virtual int Count => 17;

    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        // The amounts grow by 7, as in 1, 8, 15, so the seventeenth is 113 and the list has
        // numbers of one to three digits.
        var items = GData.Instance.GetRequiredService<GameSettingContext>().Items.Take(Count).Select((item, i) => new ItemData(Guid.Empty, item.Id, (uint)(1 + i * 7)));
        window.Get<AlertRewardList>()!.SetData([.. items]);
    }
}

internal sealed class FewRewardsSample : AlertRewardListSample
{
    protected override int Count => 3;
}

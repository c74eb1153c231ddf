/*
 * Fills two tab boxes, one of words and one of pictures, with the same five captions. Add gives
 * each tab its index and its box, and Fill then sets counts, a lock and pictures.
 */
using Vyr.Engine;
using Vyr.Ui.Tabs;

namespace Vyr.Tools.Preview;

internal sealed class TabsSample : ISample
{
    private static readonly string[] Names = ["Gear", "Skills", "Medals", "Story", "A very long caption"];

    public void Fill(SceneObject window)
    {
        Add(window, "Words", "GUI/Common/CommonTabBtn");
        Add(window, "Pictures", "GUI/Common/CommonPicTabBtn");
        // The indexes follow Names: Skills gets 12, Medals gets 3 and Story is locked.
        var tabs = window.GetAllBelow<CommonTabBtn>();
        tabs[1].SetCount(12);
        tabs[2].SetCount(3);
        tabs[3].SetLock(true);
        foreach (var tab in window.GetAllBelow<CommonPicTabBtn>())
            tab.SetPic("GUI/Frames/check-mark");
    }

    private static void Add(SceneObject window, string name, string layout)
    {
        var box = window.Find(name)!.Get<TabBox>()!;
        for (var i = 0; i < Names.Length; i++)
            Layouts.Open<TabBtn>(layout, box.Object).Init(Names[i], i, box);
        // Comes after the loop, since tab 0 must exist before it is selected.
        box.SetSelect(0);
    }
}

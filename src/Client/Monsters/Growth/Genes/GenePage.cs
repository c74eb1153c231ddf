/*
 * Shows the genes of one monster: UpdatePage gives each slot its GenePlace, and the info page
 * shows the place of the selected slot. Clicks and updates both pass through Select, which keeps
 * _selected and the highlights in step. OpenInfoPage has to come after it, as it reads _selected.
 */
using Assets.Modules.Battle;
using GameCore.MonstersGameCore;
using HeroSpace;
using Vyr.Engine;

namespace MonsterSpace;

/// <summary>The tab of a monster's three genes. The same place stays chosen from one monster to the next.</summary>
public sealed class GenePage : GrowthPage
{
    [Wired] private GeneSlot[] GeneSlots = null!;
    [Wired] private SceneObject GeneArea = null!;
    [Wired] private GeneInfoPage GeneInfoPage = null!;
    [Wired] private GrowthSparks Sparks = null!;

    private GeneSlot _selected = null!;

    protected override void OnCreated()
    {
        _selected = GeneSlots[0];
        foreach (var slot in GeneSlots)
            slot.OnClickGeneSlot = ClickOnGeneSlot;
        GeneInfoPage.DrawBtnAction = PlayerAnim;
    }

    protected override void UpdatePage(BHero monster)
    {
        // Without its row a monster has no genes, and those of the one before must not stand for them.
        var setting = Settings.MonsterGenes.Find(monster.dbMonster?.Gene ?? 0);
        GeneArea.Active = setting != null;
        if (setting == null)
            return;
        // Places count from 1, so index 0 becomes slot 1, which GenePlace.Index turns back into 0.
        foreach (var (index, slot) in GeneSlots.Index())
            slot.SetData(new GenePlace(monster, setting, (byte)(index + 1)));
        // False sorts before true, so the selected slot is tested first and the others keep their
        // order: with the second selected, it goes 2, 1, 3. An open choice there wins over one
        // elsewhere.
        var undecided = GeneSlots.OrderBy(slot => slot != _selected).FirstOrDefault(slot => slot.Place!.Gene is { } gene && GeneChoice.IsOpen(gene));
        Select(undecided ?? _selected);
        OpenInfoPage();
        if (undecided != null)
            CheckChangeGeneWnd.ShowAgain(undecided.Place!);
    }

    private void ClickOnGeneSlot(GeneSlot slot)
    {
        // A click during a slide is dropped before the highlight moves, so the highlight can't run
        // ahead of the panel.
        if (PanelSlide.Of(GeneInfoPage.Object).IsMoving)
            return;
        Select(slot);
        PanelSlide.Of(GeneInfoPage.Object).Swap(OpenInfoPage);
    }

    private void Select(GeneSlot chosen)
    {
        _selected = chosen;
        foreach (var slot in GeneSlots)
            slot.IsSelect = slot == chosen;
    }

    private void OpenInfoPage()
    {
        if (_selected.Place is { } place)
            GeneInfoPage.SetData(place);
    }

    private void PlayerAnim(GenePlace place, bool isUnlocked) => Sparks.Play(GeneSlots[place.Index].Object, place.GeneType switch
    {
        MonsterGeneData.GeneType.HP => "rare6",
        MonsterGeneData.GeneType.Def => "rare3",
        MonsterGeneData.GeneType.MDef => "rare4",
        _ => "gold",
    }, isUnlocked);
}

using Assets.Modules.Monsters;
using GameCore;
using GameCore.MonstersGameCore;
using Vyr.Economy;
using Vyr.Engine;

namespace MonsterSpace;

/// <summary>What a gene has drawn, beside what it had: the player takes it, keeps the old, or draws once more.</summary>
[Window("GUI/Monster/CheckChangeGeneWnd")]
public sealed class CheckChangeGeneWnd : Popup
{
    private const uint OkString = 13;
    private const uint TakeString = 2320;
    private const uint AskKeepOldString = 2321;

    [Wired] private GeneAbles BeforeAbleGrid = null!;
    [Wired] private GeneAbles AfterAbleGrid = null!;
    [Wired] private CostView CostArea = null!;
    [Wired] private Button ReDrawGeneBtn = null!;
    [Wired] private SceneObject ReDrawGeneBlock = null!;
    [Wired] private SceneObject ReDrawNote = null!;
    [Wired] private SceneObject AgainNote = null!;
    [Wired] private Button ConfirmBtn = null!;
    [Wired] private Button CancelBtn = null!;
    [Wired("CloseBtn")] private Button BackBtn = null!;
    [Wired] private GrowthSparks Sparks = null!;

    private readonly MonsterManager _monsters = Service<MonsterManager>();
    private MonsterGeneData? _gene;

    /// <summary>Shows a draw that has succeeded, in the window of the one before if that is still open.</summary>
    public static void Show(M2C_DrawMonsterGene draw)
    {
        if (FindPlace(draw) is not { Gene: { } gene } place || MonsterGenes.QuoteDraw(draw.Slot, draw.UseItem, Settings) is not { } price)
            EngineLog.Error("monster gene data is null");
        else
            (WindowHost.Find<CheckChangeGeneWnd>() ?? WindowHost.Open<CheckChangeGeneWnd>())?.SetData(place, gene, draw.IsFirst, price);
    }

    /// <summary>Brings back a choice that the player has left open. A draw whose answer was lost has replaced what an open window offers.</summary>
    public static void ShowAgain(GenePlace place)
    {
        var window = WindowHost.Find<CheckChangeGeneWnd>();
        if (window == null || (window._gene?.Id == place.Gene!.Id && !GeneChoice.IsSameDraw(window._gene, place.Gene)))
            (window ?? WindowHost.Open<CheckChangeGeneWnd>())?.SetData(place, place.Gene!, isFirst: false, null);
    }

    private static GenePlace? FindPlace(M2C_DrawMonsterGene draw) =>
        draw.UpdateMonster is { } monster && Settings.MonsterGenes.Find(monster.Gene) is { } setting && draw.Slot is >= 1 and <= (byte)MonsterDefine.MaxGeneSlot
            ? new GenePlace(OwnedMonsters.Build(monster), setting, draw.Slot)
            : null;

    /// <param name="isFirst">The first values count at once; there is nothing to choose.</param>
    /// <param name="price">Of another draw like this one; nothing where nobody knows any more what it was drawn with.</param>
    private void SetData(GenePlace place, MonsterGeneData gene, bool isFirst, Price? price)
    {
        _gene = gene;
        BeforeAbleGrid.Show(place, isFirst ? [] : gene.ActivationSubValues);
        AfterAbleGrid.Show(place, isFirst ? gene.ActivationSubValues : gene.InactivationSubValues);
        CostArea.Show(price, offersWay: false);
        ReDrawGeneBtn.Object.Active = price != null;
        AgainNote.Active = price == null;
        if (price is { } again)
        {
            ReDrawGeneBlock.Active = Holdings.FindLack(again) != 0;
            ReDrawGeneBtn.Clicked = () => Redraw(place, again);
        }

        CancelBtn.Object.Active = !isFirst;
        ReDrawNote.Active = !isFirst && price != null;
        CancelBtn.Clicked = () =>
        {
            GeneChoice.KeepOld(gene);
            Close();
        };
        // The draw was paid for, and a cross doesn't say which values stay.
        BackBtn.Clicked = isFirst ? Close : () => AlertYesNo.Create(null, AskKeepOldString, okFunc: () => this.OrNone()?.CancelBtn.Clicked!());
        ConfirmBtn.Caption = Settings.GetString(isFirst ? OkString : TakeString);
        ConfirmBtn.Clicked = isFirst ? Close : () =>
            Ask<M2C_ConfirmChangeGene>(() => _monsters.SendConfirmChangeGene(place.Monster.Id, place.GeneType, place.Slot), _ => Close());
        Sparks.Play(AfterAbleGrid.Object, "rare4");
    }

    private void Redraw(GenePlace place, Price price)
    {
        if (Holdings.FindLack(price) is not 0 and var lack)
            AlertMessage.Create(lack);
        else
            Ask<M2C_DrawMonsterGene>(() => _monsters.SendDrawMonsterGene(place.Monster.Id, price.ItemId, place.GeneType, place.Slot));
    }
}

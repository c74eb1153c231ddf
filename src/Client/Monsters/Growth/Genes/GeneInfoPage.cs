/*
 * Leads one gene through its steps with a single button, whose meaning follows from the place:
 * without a gene it unlocks, until IsGrown it raises, and then it first asks for an item and next
 * draws with it. SetData gives the place and clears the item, and UpdatePage redraws everything
 * from these two. ClickDraw tests price and obstacles again before it acts. Strengthen covers both
 * unlocking and raising, and reports success through DrawBtnAction.
 */
using Assets.Modules.Items;
using Assets.Modules.Mails;
using Assets.Modules.Monsters;
using GameCore;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using Vyr.Economy;
using Vyr.Engine;

namespace MonsterSpace;

/// <summary>The chosen gene and its next step: it is unlocked, raised, and at its top draws extra values with an item.</summary>
public sealed class GeneInfoPage : GameComponent
{
    private const uint LevelString = 20;
    private const uint NotMetString = 2299;
    private const uint UnlockString = 2366;
    private const uint DrawString = 2367;
    private const uint RaiseString = 2389;
    private const uint ChooseItemString = 2390;
    private const uint LowLevelString = 8608;

    // After unlocking, the next step stands under the same button: a double click must not pay for it, too.
    private const float PauseAfterUnlocking = 1;

    [Wired] private Text GeneNameVal = null!;
    [Wired] private Text GeneLvVal = null!;
    [Wired] private SceneObject UnLockArea = null!;
    [Wired] private GeneAbles Ables = null!;
    [Wired] private SceneObject DrawTip = null!;
    [Wired] private SceneObject Lock = null!;
    [Wired] private Image IconVal = null!;
    [Wired] private Text IfVal = null!;
    [Wired] private CostView CostArea = null!;
    [Wired] private Button DrawBtn = null!;
    [Wired] private SceneObject DrawBtnBlock = null!;

    private readonly MonsterManager _monsters = Service<MonsterManager>();
    private GenePlace _place = null!;
    private ItemData? m_DrawItem;
    /// <summary>
    /// Negative infinity makes the time since the last unlocking endless, so the pause can't hold
    /// up the first click.
    /// </summary>
    private double _unlockedAt = double.NegativeInfinity;

    /// <summary>Gets the place whose gene has grown, and whether it was locked before.</summary>
    public Action<GenePlace, bool>? DrawBtnAction { get; set; }

    /// <summary>
    /// Worked out at each read, so it follows the place and the chosen item. A grown gene without
    /// an item is quoted with id 0. Null turns the button off and stops ClickDraw.
    /// </summary>
    private Price? Price => _place.IsGrown ? MonsterGenes.QuoteDraw(_place.Slot, m_DrawItem?.SettingId ?? 0, Settings) : MonsterGenes.Quote(_place.Gene, Settings);

    /// <summary>Forgets the item for a draw, which is chosen anew for each.</summary>
    public void SetData(GenePlace place)
    {
        (_place, m_DrawItem) = (place, null);
        UpdatePage();
    }

    protected override void OnCreated()
    {
        DrawBtn.Clicked = ClickDraw;
        // What the player holds may differ on return from the cost area, so price and block are
        // worked out again.
        CostArea.Returned = UpdatePage;
        Listen(Service<MailManager>().GiftsClaimed, () =>
        {
            if (IsRunning)
                UpdatePage();
        });
    }

    private void UpdatePage()
    {
        var gene = _place.Gene;
        GeneNameVal.Content = _place.GetName(Settings);
        GeneLvVal.Content = gene == null ? "" : Settings.Strings.Format(LevelString, gene.Level);
        UnLockArea.Active = gene != null;
        Lock.Active = gene == null;
        if (gene != null)
        {
            Ables.Show(_place, gene.ActivationSubValues);
            DrawTip.Active = !_place.IsGrown;
        }
        else
        {
            var condition = GeneCondition.Of(_place);
            IconVal.Load(_place.IconPath);
            IfVal.Content = condition.Text;
            IfVal.Color = CostView.ColorOf(condition.IsMet);
        }

        // Read once, so that the costs, the button and the block below rest on the same quote.
        var price = Price;
        if (price == null)
            EngineLog.Warning("exp setting is null");
        CostArea.Show(price, offersWay: !_place.IsGrown);
        DrawBtn.IsInteractable = price != null;
        // A grown gene doesn't show the block; what stands in the way of a draw is told at the
        // click.
        DrawBtnBlock.Active = !_place.IsGrown && price != null && FindObstacle(price.Value) != 0;
        DrawBtn.Caption = Settings.GetString(gene == null ? UnlockString : !_place.IsGrown ? RaiseString : m_DrawItem == null ? ChooseItemString : DrawString);
    }

    /// <summary>The string that says why the step can't be taken; 0 if it can.</summary>
    private uint FindObstacle(Price price) => _place.IsGrown || GeneCondition.Of(_place).IsMet ? Holdings.FindLack(price)
        : _place.Condition!.geneOpenType == GeneOpenType.SelfLevel ? LowLevelString
        : NotMetString;

    private void ClickDraw()
    {
        // Unscaled time keeps the pause the same at any game speed: 0.4 seconds after an unlocking
        // a click is dropped, after 1.2 it counts.
        if (Price is not { } price || Clock.UnscaledTime - _unlockedAt < PauseAfterUnlocking)
            return;
        // The request below keeps to this place even if SetData gives the page another one
        // meanwhile.
        var place = _place;
        // The item comes before the test for obstacles, because a draw is quoted with it.
        if (place.IsGrown && m_DrawItem == null)
            ChooseDrawItem();
        else if (FindObstacle(price) is not 0 and var obstacle)
            AlertMessage.Create(obstacle);
        else if (place.IsGrown)
            Ask<M2C_DrawMonsterGene>(() => _monsters.SendDrawMonsterGene(place.Monster.Id, price.ItemId, place.GeneType, place.Slot));
        else
            Strengthen(place);
    }

    private void Strengthen(GenePlace place)
    {
        // Noted before the request, because the gene may exist by the time the answer comes.
        var wasLocked = place.Gene == null;
        // The pause starts with the request, not with its answer, so it also follows an unlocking
        // that fails. Raising doesn't start it, so repeated raises aren't slowed down.
        if (wasLocked)
            _unlockedAt = Clock.UnscaledTime;
        Ask<M2C_StrengthenGene>(() => _monsters.SendStrengthenMonsterGene(place.Monster.Id, place.GeneType, place.Slot), reply =>
        {
            // After a failure, or once the page no longer runs, the owner isn't told.
            if (reply.result == M2C_StrengthenGene.Result.Success && IsRunning)
                DrawBtnAction?.Invoke(place, wasLocked);
        });
    }

    private void ChooseDrawItem()
    {
        if (WindowHost.Open<SelectItemWnd>() is not { } choice)
            return;
        choice.UpdatePage(Service<ItemManager>().GetItemByItemFunction(ItemFunction.DrawGene));
        // Picking an item doesn't draw yet. It is stored first, so that the redraw shows its price
        // and the caption for drawing; the draw takes another click.
        choice.OnClickItemObj = item =>
        {
            m_DrawItem = item;
            this.OrNone()?.UpdatePage();
        };
    }
}

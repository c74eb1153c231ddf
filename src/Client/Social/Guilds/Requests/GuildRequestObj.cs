/*
 * Shows one fragment request and the button that suits the player. An own request gets the detail
 * button; somebody else's shows the finished mark, the give button or the button that tells of
 * missing fragments. SetData derives this from who asks, the progress and the player's own
 * fragments. The page sets the two actions, which the buttons call.
 */
using Assets.Modules.HeroFrags;
using GameCore;
using GameCore.GuildsGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace GuildSpace;

/// <summary>A request: who asks for whose fragments, how far it has come, and what the player can do about it.</summary>
public sealed class GuildRequestObj : GuildPart
{
    private const uint GiveString = 4096;
    private const uint ReceivedString = 4103;
    private const uint OwnedString = 4104;

    [Wired] private MemberPic Head = null!;
    [Wired] private Text Name = null!;
    [Wired] private Text Position = null!;
    [Wired] private Image FragIcon = null!;
    [Wired] private Slider ProgressRatePic = null!;
    [Wired] private Text ProgressValue = null!;
    [Wired] private Text CharaFragValue = null!;
    [Wired] private Button SendRequestBtn = null!;
    [Wired] private Button LackBtn = null!;
    [Wired] private Button DetailBtn = null!;
    [Wired] private SceneObject RequestFinish = null!;

    public Action? OnClickGiveBtn { get; set; }

    public Action? OnClickDetailBtn { get; set; }

    public void SetData(GuildRequestData request)
    {
        var isOwn = request.CharacterId == Character.Id;
        // Counts the player's own fragments of the requested hero, not those of the one who asks.
        // No record means zero.
        var owned = Service<HeroFragManager>().TryGet(request.RequestCharaFrag, out var frag) ? frag.Count : 0;
        Head.SetData(request.CharacterId, request.MainHero, request.Level);
        Name.Content = request.Name;
        Position.Content = request.GetMemberType().GetString(Settings);
        FragIcon.Load(Settings.Heros.Find(request.RequestCharaFrag)?.IconPath());
        ProgressValue.Content = $"{request.GetNum}/{request.RequestNum}";
        // The cast comes before the division, since whole numbers would give 0 until the request
        // is full: 3 of 10 gives 0.3. A request for zero shows an empty bar instead of dividing by
        // zero.
        ProgressRatePic.SetSilently(request.RequestNum > 0 ? (float)request.GetNum / request.RequestNum : 0);
        // On an own request the number is what has been received, on another's it is what the
        // player could give from.
        CharaFragValue.Content = isOwn ? Settings.Strings.Format(ReceivedString, request.GetNum) : Settings.Strings.Format(OwnedString, owned);
        DetailBtn.Object.Active = isOwn;
        // Has to be set before the two buttons below, which read it back. Of the mark and these
        // buttons at most one is shown, and none on an own request.
        RequestFinish.Active = !isOwn && request.GetNum == request.RequestNum;
        SendRequestBtn.Object.Active = !isOwn && !RequestFinish.Active && owned > 0;
        LackBtn.Object.Active = !isOwn && !RequestFinish.Active && owned == 0;
    }

    protected override void OnCreated()
    {
        (SendRequestBtn.Caption, LackBtn.Caption) = (Settings.GetString(GiveString), Settings.GetString(SharedStrings.NotEnoughFragments));
        // Reads the action at the click, so it can be set or replaced after the row is created,
        // each time the page fills it.
        SendRequestBtn.Clicked = () => OnClickGiveBtn?.Invoke();
        LackBtn.Clicked = () => SimpleTipObj.Create(LackBtn.Caption);
        DetailBtn.Clicked = () => OnClickDetailBtn?.Invoke();
    }
}

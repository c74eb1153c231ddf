using Assets.Modules.Vitem;
using GameCore.VitemsGameCore;
using Vyr.Engine;

namespace SettingSpace;

/// <summary>Redeems gift codes. The gift module tells how it went.</summary>
public sealed class ExchangeWnd : OptionPage
{
    private const uint NoSuchCodeString = 2536;

    [Wired] private InputField CardNoText = null!;
    [Wired] private Button SendBtn = null!;

    private readonly VitemManager VitemManager = Service<VitemManager>();

    protected override uint TitleString => 2493;

    public static void Open() => OpenOnMap<ExchangeWnd>("GUI/Setting/ExchangeWnd");

    protected override void OnCreated()
    {
        SendBtn.Clicked = SendCardNo;
        CardNoText.Submitted = _ => SendCardNo();
        Listen(VitemManager.recvGetVitem, Receive);
    }

    private void SendCardNo()
    {
        if (CardNoText.Text.Length == 0)
            AlertMessage.Create(NoSuchCodeString);
        else
            Ask(new C2M_GetVitem { CardNo = CardNoText.Text });
    }

    private void Receive(M2C_GetVitem answer) => EndAsking();
}

using GameCore.VitemsGameCore;
using Vyr.Engine;

namespace SettingSpace;

/// <summary>Redeems gift codes. The gift module tells how it went.</summary>
[Window("GUI/Setting/ExchangeWnd")]
public sealed class ExchangeWnd : OptionPage
{
    private const uint NoSuchCodeString = 2536;

    [Wired] private InputField CardNoText = null!;
    [Wired] private Button SendBtn = null!;

    protected override uint TitleString => 2493;

    public static void Open() => WindowHost.Open<ExchangeWnd>();

    protected override void OnCreated()
    {
        SendBtn.Clicked = SendCardNo;
        CardNoText.Submitted = _ => SendCardNo();
    }

    protected override void OnStart() => CardNoText.Write();

    private void SendCardNo()
    {
        if (CardNoText.Text.Length == 0)
            AlertMessage.Create(NoSuchCodeString);
        else
            // The code stays to be mended, and gives way to the next one that is typed.
            Ask<M2C_GetVitem>(() => Service<Network>().SendProtocol(new C2M_GetVitem { CardNo = CardNoText.Text }), _ => CardNoText.WriteAfterMessage());
    }
}

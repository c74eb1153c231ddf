using GameCore.VitemsGameCore;
using Vyr.Engine;
using Result = GameCore.VitemsGameCore.M2C_GetVitem.Result;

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
            Ask<M2C_GetVitem>(() => Service<Network>().SendProtocol(new C2M_GetVitem { CardNo = CardNoText.Text }), MakeRoom);
    }

    /// <summary>A code that is used up goes, or the next would be written behind it. Any other stays to be mended, or typed over.</summary>
    private void MakeRoom(M2C_GetVitem answer)
    {
        if (answer.result is Result.Success or Result.Used or Result.TypeUsed)
            CardNoText.Text = "";
        CardNoText.WriteAfterMessage();
    }
}

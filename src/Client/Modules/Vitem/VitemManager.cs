/*
 * Turns the answer to a gift code into an alert. Receive maps the result to a string id, creates
 * the alert and then raises recvGetVitem with the whole message, so listeners run after a failure
 * as well as after a success and must look at the result themselves.
 */
using GameCore.VitemsGameCore;
using Vyr.Engine;
using Result = GameCore.VitemsGameCore.M2C_GetVitem.Result;

namespace Assets.Modules.Vitem;

/// <summary>Shows how redeeming a gift code ended. The reward itself comes by mail.</summary>
[AutoInject]
public class VitemManager
{
    public Signal<M2C_GetVitem> recvGetVitem { get; } = new();

    public void Receive(M2C_GetVitem protocol)
    {
        AlertMessage.Create(GetMessage(protocol.result));
        recvGetVitem.Raise(protocol);
    }

    private static uint GetMessage(Result result)
    {
        switch (result)
        {
            case Result.Success:
                return 2534;
            case Result.CardNoNotExist:
                return 2536;
            case Result.Used:
                return 2537;
            case Result.TypeUsed:
                return 2539;
            case Result.QueryLogFail:
                return 2540;
            case Result.SaveChangeFail:
                return 2541;
            default:
                // A result without a case of its own is logged and gets text 2535, so a new enum
                // value still leads to an alert.
                EngineLog.Info($"{result}");
                return 2535;
        }
    }
}

/*
 * Keeps the player's lead data and passes on the answers about setting up a lead and about the
 * lead account.
 */
using Assets.Modules.Characters;
using GameCore;
using GameCore.LeadGameCore;
using Vyr.Engine;

namespace Assets.Modules.Lead;

[AutoInject]
public class LeadManager(GameSettingContext settings) : LeadManagerBase(settings), ILoginDataWaitable
{
    public Signal<M2C_SetUpLead> ReceiveSetUpLead { get; } = new();
    public Signal<M2C_LeadAccount> ReceiveLeadAccount { get; } = new();

    public bool LoginDataReady { get; private set; }

    public bool NotSetUpLead => string.IsNullOrEmpty(LeadCode);

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(LeadData? leadData)
    {
        base.LoadData(leadData);
        LoginDataReady = true;
    }

    /// <summary>
    /// The password is blanked in the passed object itself, so listeners of ReceiveSetUpLead find
    /// it empty in the message too.
    /// </summary>
    public override void UpdateData(LeadData? leadData)
    {
        // The device never keeps the password.
        if (leadData != null)
            leadData.Password = "";
        base.UpdateData(leadData);
    }

    public void Receive(M2C_SetUpLead protocol)
    {
        if (protocol.Result == M2C_SetUpLead.ResultType.Success)
            UpdateData(protocol.UpdateData);
        // Raised for failures as well, with the data left unchanged, so listeners must check the
        // result.
        ReceiveSetUpLead.Raise(protocol);
    }

    public void Receive(M2C_LeadAccount protocol) => ReceiveLeadAccount.Raise(protocol);
}

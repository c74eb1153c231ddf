/*
 * Sets what a holder of the hand-over record offers: its code, its replacement and two separate
 * password checks.
 */
namespace GameCore.LeadGameCore;

public interface ILeadManagerBase
{
    string LeadCode { get; }

    void LoadData(LeadData? leadData);

    void UpdateData(LeadData? leadData);

    bool CheckPasswordRule(string? password);

    bool CheckPasswordLength(string? password);
}

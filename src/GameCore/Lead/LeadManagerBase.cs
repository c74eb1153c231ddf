/*
 * Holds one hand-over record, which stays null until the first one arrives. Loading and updating
 * share one path, and the two password checks are independent, so a caller needs both.
 */
namespace GameCore.LeadGameCore;

/// <summary>Holds the account's hand-over record and the rules of its password.</summary>
public class LeadManagerBase(GameSettingContext settings) : ILeadManagerBase
{
    private const int MinPasswordLength = 4;
    private const int MaxPasswordLength = 12;

    public GameSettingContext Settings { get; } = settings;

    public LeadData? LeadData { get; protected set; }

    public virtual string LeadCode => LeadData?.LeadCode ?? "";

    public virtual void LoadData(LeadData? leadData) => UpdateData(leadData);

    /// <summary>
    /// Null keeps the record already held, so this cannot clear it.
    /// </summary>
    public virtual void UpdateData(LeadData? leadData) => LeadData = leadData ?? LeadData;

    public virtual bool CheckPasswordRule(string? password) => Settings.IsAlphabetAndNumber(password);

    /// <summary>
    /// Accepts 4 to 12 characters, both included; null matches no range and gives false.
    /// </summary>
    public virtual bool CheckPasswordLength(string? password) => password?.Length is >= MinPasswordLength and <= MaxPasswordLength;
}

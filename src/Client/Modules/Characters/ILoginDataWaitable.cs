namespace Assets.Modules.Characters;

/// <summary>Whether something the player needs has received its data of the login.</summary>
public interface ILoginDataWaitable
{
    bool LoginDataReady { get; }

    void SetLoginDataReady(bool ready);
}

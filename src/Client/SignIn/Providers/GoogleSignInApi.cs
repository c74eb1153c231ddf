/*
 * Refuses sign-in and binding through its base class, with this message.
 */
namespace Vyr.SignIn;

public sealed class GoogleSignInApi() : PhoneSignInApi(ThirdPartySignInPlatform.Google, "Google SignIn Only Support For Androiod/iOS.");

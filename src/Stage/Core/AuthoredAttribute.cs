namespace Stage;

/// <summary>A field that copies take over though it is not public, such as the one behind a property that templates set.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AuthoredAttribute : Attribute;

/// <summary>A public field that is found or made at run time and starts anew in a copy.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class FreshAttribute : Attribute;

"""What a script is to make, by the names on its command line."""
import sys


def wanted(names, known):
    """These names, or all that are known. With an unknown one the script ends, and says which there are."""
    if unknown := [name for name in names if name not in known]:
        sys.exit(f"Nothing here is called {', '.join(unknown)}. There are {', '.join(sorted(known))}")
    return names or list(known)
